namespace Tarnwel;

/// <summary>Pieces of a walker that was blown apart.</summary>
public partial class HeroScrap : Entity;
