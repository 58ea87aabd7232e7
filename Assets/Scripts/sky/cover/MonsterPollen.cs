namespace Tarnwel;

/// <summary>Glowing pollen that sifts down and lies around a fallen cave.</summary>
public sealed partial class MonsterPollen : Component;
