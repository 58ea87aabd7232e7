namespace Tarnwel;

/// <summary>An allied war machine that leads gunners on one side of the map.</summary>
public sealed partial class Warlord : Entity;
