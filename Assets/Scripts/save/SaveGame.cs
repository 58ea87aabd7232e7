namespace Tarnwel;

/// <summary>The slots and the files of the parties.</summary>
public static partial class SaveGame;
