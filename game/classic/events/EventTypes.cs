namespace MyCustomEvents;

/// <summary>Tells a character which state to go to.</summary>
public sealed class WumpyStateChangeEvent1 : Signal<string>;
public sealed class BoolArgEvent1 : Signal<bool>;
/// <summary>Carries money and counts.</summary>
public sealed class EventWithIntArg1 : Signal<int>;
public sealed class EventWithSceneObjectArg1 : Signal<Node>;
