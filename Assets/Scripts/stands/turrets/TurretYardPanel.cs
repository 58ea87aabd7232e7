namespace Tarnwel;

public sealed partial class TurretYardPanel : Component;
