namespace Tarnwel;

public sealed partial class TurretFitPanel : Component;
