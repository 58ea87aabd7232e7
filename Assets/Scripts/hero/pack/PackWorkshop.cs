namespace Tarnwel;

/// <summary>The building that prints better backpacks.</summary>
public partial class PackWorkshop : Entity;
