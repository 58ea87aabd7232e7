namespace Tarnwel;

/// <summary>Shells in the air, so that creatures can dodge them.</summary>
public static partial class Incoming;
