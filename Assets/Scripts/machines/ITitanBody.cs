namespace Tarnwel;

/// <summary>A body as big as a titan, which creatures look for.</summary>
public interface ITitanBody;
