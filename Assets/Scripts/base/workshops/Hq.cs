namespace Tarnwel;

/// <summary>The headquarters, where a walker comes home.</summary>
public sealed partial class Hq : Entity;
