namespace ZUB;

/// <summary>How the tables of words are written; "none": the project has no table.</summary>
public enum TextFormat : byte { none, JsonSingleRoot, XmlSingleRoot, Obsolete, JsonSeveralRoot, XmlSeveralRoot }
