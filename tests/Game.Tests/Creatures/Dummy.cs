using Tarnwel;

namespace Game.Tests.Creatures;

/// <summary>A creature that only stands there, with a speed and a blow that a test gives it.</summary>
class Dummy : Enemy
{
    /// <summary>Pace: pixels per second. Harm: hit points, and also grams of energy, that a blow takes.</summary>
    public float Pace, Harm = 1;

    public override float HpFor() => 5;
    public override float WalkSpeed => Pace;
    public override float HitDamage => Harm;
    public override float Theft => Harm;
    protected override void Build() { }
    protected override void Think(float dt, World w) { }
}
