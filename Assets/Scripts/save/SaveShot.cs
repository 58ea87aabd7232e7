namespace Tarnwel;

/// <summary>The picture that goes with a save.</summary>
public static partial class SaveShot;
