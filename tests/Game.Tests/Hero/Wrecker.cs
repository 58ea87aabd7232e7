using Tarnwel;

namespace Game.Tests.Hero;

/// <summary>Hits the hero, who has no spare body, until he lies.</summary>
sealed class Wrecker : Component
{
    /// <summary>Who: the seat whose walker is hit. Facing: −1 turns it to the left; else it falls as it stands.</summary>
    public int Who, Facing = 1;

    /// <summary>Seconds for which the felled hero has crawled. After half a second he gets the last blow.</summary>
    float crawled;

    protected override void OnBegin()
    {
        var w = World.I;
        w.SpareBodies = 0;
        Drawn.SceneTable.GoTo(w, w.HomeX + 700);
        if (Who > 0) Seat.All[Who].Hero.X = w.hero.X + 120;
    }

    protected override void OnFrame()
    {
        var hero = Seat.All[Who].Hero;
        if (Facing < 0) hero.Facing = Facing;
        if (hero.Lying) Enabled = false;
        else if (hero.Status == Protagonist.Life.Whole) hero.DebugHit();
        else if (hero.Status == Protagonist.Life.Crawling && (crawled += Time.Delta) > 0.5f) hero.DebugHit();
    }
}
