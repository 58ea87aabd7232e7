namespace Tarnwel;

/// <summary>The titan's boost and its gauge.</summary>
public sealed partial class TitanBoost;
