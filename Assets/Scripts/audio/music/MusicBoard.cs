namespace Tarnwel;

/// <summary>The music player in the settings window.</summary>
public static partial class MusicBoard;
