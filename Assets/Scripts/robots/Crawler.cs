namespace Tarnwel;

/// <summary>A broken gunner that crawls home.</summary>
public partial class Crawler : Entity;
