namespace Tarnwel;

/// <summary>A camel that carries the caravan's energy.</summary>
public sealed partial class Camel : Entity;
