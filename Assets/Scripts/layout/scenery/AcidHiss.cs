namespace Tarnwel;

/// <summary>A short fizz of acid.</summary>
public sealed partial class AcidHiss : Component;
