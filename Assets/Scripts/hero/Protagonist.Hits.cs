namespace Tarnwel;

// What others do to the walker.
public partial class Protagonist
{
    /// <summary>The first player's hero is in a secret cabin, up in the rocket dock, or at an outpost.</summary>
    public static bool Hidden => Secrets.HeroInside || RocketDock.HeroUp || OutpostTrip.SeatAway(0);

    [Unbuilt] public override bool Exposed => false;
    [Unbuilt] public override bool SecretGuest => false;
    [Unbuilt] public override Rect? Body => null;
    [Unbuilt] public override Rect? Feet => null;

    [Unbuilt] public override bool HitByEnemy(float grams) => false;
    [Unbuilt] public override void Shaken(float grams) { }
    [Unbuilt] public override bool Lashed(float grams, float fromX, float knock) => false;

    public override void Knock(float vx)
    {
        if (!Grabbed && IsWhole) Vx += vx;
    }

    /// <summary>The developers' blow: a whole walker falls apart, a wreck is hit.</summary>
    [Unbuilt] public void DebugHit() { }
}
