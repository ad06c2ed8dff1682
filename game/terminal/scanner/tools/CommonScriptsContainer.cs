namespace Brask;

/// <summary>One node of the scene for helpers that belong to no thing. It ends with the scene; the next one gets its own.</summary>
public static class CommonScriptsContainer
{
    static readonly PerRun<Node?> _scriptsCommonContainer = new();

    public static Node Instance => _scriptsCommonContainer.Value.Alive()
        ? _scriptsCommonContainer.Value
        : _scriptsCommonContainer.Value = new Node(nameof(CommonScriptsContainer));
}
