namespace Tarnwel;

/// <summary>
/// The bogeyman. It beats on walls until they fall, and runs home once it has broken a robot or struck a hero a single time.
/// </summary>
public sealed class Boogie : Alien
{
    static readonly Color GLOW = new(0.9f, 0.25f, 0.7f);

    public override AlienParts.Kind Kind => AlienParts.Boogie;
    public override float HitDamage => Cfg.boogieDamage;
    public override float Theft => Cfg.boogieTheft;
    protected override float RobotBlow => HitDamage;

    protected override void Build()
    {
        base.Build();
        World.MakeLight(Object, new(0, 8), intensity: 0.6f, GLOW, scale: 0.45f);
    }

    protected override void Think(float dt, World w) => Charge(dt, w);
}
