namespace Tarnwel;

public sealed partial class StarshipStand : Component;
