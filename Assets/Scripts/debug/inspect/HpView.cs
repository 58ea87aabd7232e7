namespace Tarnwel;

/// <summary>Shows hit points and rising damage numbers.</summary>
public static partial class HpView;
