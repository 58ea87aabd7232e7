namespace Tarnwel;

/// <summary>The robot factory's screen: a head, a body and a chassis.</summary>
public sealed partial class FactoryShop : AssemblyScreen;
