namespace ZUB;

/// <summary>The three groups of sounds that the game uses; the number is the group's place in the settings.</summary>
public enum StreamGroup { FX = 0, VOICE = 1, MUSIC = 2 }
