namespace Tarnwel;

/// <summary>The claw that lifts ore from the belt into the factory.</summary>
public sealed partial class FactoryArm : Component;
