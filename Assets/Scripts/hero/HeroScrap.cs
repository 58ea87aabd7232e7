namespace Tarnwel;

/// <summary>Pieces of a walker that was blown apart.</summary>
[NotSaved("обломки развалин героя: пока он лежит, партия не пишется (World.Settled)")]
public partial class HeroScrap : Entity;
