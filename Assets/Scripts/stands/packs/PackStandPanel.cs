namespace Tarnwel;

public sealed partial class PackStandPanel : Component;
