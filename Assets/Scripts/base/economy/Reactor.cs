namespace Tarnwel;

/// <summary>The power bank: what it is given grows in its heat.</summary>
public sealed partial class Reactor : Entity;
