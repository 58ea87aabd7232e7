using Tarnwel;

namespace Game.Tests.Hero;

/// <summary>Hits the hero, who has no spare body, until he lies.</summary>
sealed class Wrecker : Component
{
    float crawled;

    protected override void OnBegin()
    {
        var w = World.I;
        w.SpareBodies = 0;
        Drawn.SceneTable.GoTo(w, w.HomeX + 700);
    }

    protected override void OnFrame()
    {
        var hero = World.I.hero;
        if (hero.Lying) Enabled = false;
        else if (hero.Status == Protagonist.Life.Whole) hero.DebugHit();
        else if (hero.Status == Protagonist.Life.Crawling && (crawled += Time.Delta) > 0.5f) hero.DebugHit();
    }
}
