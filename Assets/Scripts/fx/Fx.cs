namespace Tarnwel;

/// <summary>The numbers of all effects: what they are in code, what was changed, and the effects' own clock.</summary>
public static partial class Fx;
