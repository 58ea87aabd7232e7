namespace Tarnwel;

/// <summary>A pad that shows four signs, the titan's key.</summary>
public sealed partial class CodePad;
