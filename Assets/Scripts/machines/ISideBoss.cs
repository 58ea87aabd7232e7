namespace Tarnwel;

/// <summary>The boss that closes one end of the map.</summary>
public interface ISideBoss;
