namespace Tarnwel;

/// <summary>A peaceful animal.</summary>
public partial class Grazer : Entity;
