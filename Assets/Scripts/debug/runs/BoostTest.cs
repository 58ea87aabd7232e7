namespace Tarnwel;

public sealed partial class BoostTest : Component;
