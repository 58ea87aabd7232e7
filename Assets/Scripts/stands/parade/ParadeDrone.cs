namespace Tarnwel;

/// <summary>A drone on parade.</summary>
[NotSaved("вещь смотра: площадка строится при открытии")]
public sealed partial class ParadeDrone : Entity;
