namespace Tarnwel;

/// <summary>The mast at a lying wreck, through which the partner pays for its repair.</summary>
[NotSaved("часть развалин героя: пока кто-то лежит, партия не пишется (World.Settled)")]
public partial class HeroWreckMast : Entity
{
    [Party] public static readonly List<HeroWreckMast> All = [];

    /// <summary>The hero who lies there.</summary>
    public Protagonist Owner;

    [Unbuilt] public override bool HasAntenna() => false;
    [Unbuilt] public override Vector2 AntennaFoot() => default;
    [Unbuilt] public override float AntennaLen() => 0;
    [Unbuilt] public override bool CanAccept() => false;
    [Unbuilt] public override float Charge(float amount) => 0;
    [Unbuilt] public override float Owed => 0;
}
