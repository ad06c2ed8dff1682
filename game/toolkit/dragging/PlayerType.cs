/// <summary>Whose thing, or whose place, it is.</summary>
public enum PlayerType { lOfa, kavuk, mama, pApa, other, nonWumpoCharacter }
