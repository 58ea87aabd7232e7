namespace Tarnwel;

/// <summary>What a gorilla throws.</summary>
public partial class Boulder : Component;
