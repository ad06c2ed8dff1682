namespace Engine;

/// <summary>The keys that the game listens to.</summary>
public enum Key { Escape, Space, Enter, Backspace, Delete, Tab, Left, Right, Up, Down, Home, End, A, Q, F1 }
