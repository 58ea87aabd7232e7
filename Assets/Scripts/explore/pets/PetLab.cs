namespace Tarnwel;

/// <summary>The building where pets live and planks are banked.</summary>
public sealed partial class PetLab : Entity;
