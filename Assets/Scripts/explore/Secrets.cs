namespace Tarnwel;

/// <summary>What all secret rooms share: their doors, who is inside, and how far the world outside is dimmed.</summary>
public static partial class Secrets;
