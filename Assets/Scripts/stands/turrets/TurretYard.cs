namespace Tarnwel;

/// <summary>The test stand for turrets, their orbs and labs.</summary>
public sealed partial class TurretYard : Component;
