namespace Tarnwel;

/// <summary>A skull that slides between easy, normal and hard.</summary>
public sealed partial class DifficultyPlate;
