namespace Tarnwel;

/// <summary>The caravan's camp, the power bank of the desert.</summary>
public sealed partial class Caravan : Entity;
