namespace Tarnwel;

// "--domefight": a night raid comes up to the lit dome, which turrets and gunners defend.
public partial class World
{
    void ShowDomeFight()
    {
        // These places and all below are pixels to the right of the tree.
        const float HERO_AT = 185, CAVE_AT = 470;
        if (!domeFightDemo || !worldTree.Lives()) return;
        float home = worldTree.X;
        hero.Facing = 1;
        PutHero(home + HERO_AT);
        foreach (float at in stackalloc float[] { 125, 300 })
        {
            var turret = New<Turret>(turret => turret.Init(home + at, side: 1));
            Turrets.Add(turret);
            turret.DebugArm();
        }
        foreach (float at in stackalloc float[] { 205, 235, 265, 340 }) SpawnFor(Robot.Role.Gunner, side: 1, home + at);
        // Only to be seen: it isn't one of the world's Caves, so nobody comes out of it.
        New<Cave>(cave => cave.Init(home + CAVE_AT));
        foreach (float at in stackalloc float[] { 620, 720, 800, 900 }) Invade(AlienParts.Gorilla, at);
        foreach (float at in stackalloc float[] { 660, 760, 860, 960 }) Invade(AlienParts.Boogie, at);

        void Invade(RaidKind kind, float at) => Hatch(kind.Make(), side: 1).X = home + at;
    }
}
