namespace Tarnwel;

public sealed partial class GardenPanel : Component;
