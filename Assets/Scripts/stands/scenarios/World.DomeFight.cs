namespace Tarnwel;

/// <summary>"--domefight": a night raid has come through to the lit dome, where turrets and gunners hold it up.</summary>
public partial class World
{
    void ShowDomeFight()
    {
        const float HERO_AT = 185, CAVE_AT = 470;
        if (!domeFightDemo || !worldTree.Lives()) return;
        float home = worldTree.X;
        hero.Facing = 1;
        PutHero(home + HERO_AT);
        foreach (float at in stackalloc float[] { 125, 300 })
        {
            var turret = New<Turret>(turret => turret.Init(home + at, 1));
            Turrets.Add(turret);
            turret.DebugArm();
        }
        foreach (float at in stackalloc float[] { 205, 235, 265, 340 }) SpawnFor(Robot.Role.Gunner, 1, home + at);
        New<Cave>(cave => cave.Init(home + CAVE_AT));
        foreach (float at in stackalloc float[] { 620, 720, 800, 900 }) Hatch(AlienParts.Gorilla.Make(), 1, Day).X = home + at;
        foreach (float at in stackalloc float[] { 660, 760, 860, 960 }) Hatch(AlienParts.Boogie.Make(), 1, Day).X = home + at;
    }
}
