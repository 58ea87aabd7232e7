namespace Tarnwel;

/// <summary>The scenes that the benchmark measures.</summary>
sealed class BenchScenes(World w)
{
    /// <summary>Pixels from the salt den's front to the line of battle, and between two robots of a row.</summary>
    const float BENCH_BOSS_FROM = 400, ROW_GAP = 14;
    const int BENCH_BOSS_GUNNERS = 8;

    /// <summary>Puts the hero at an x.</summary>
    /// <param name="face">Side to which he looks: −1 left, 1 right; 0 leaves that as it is.</param>
    void BenchPlace(float x, int face)
    {
        if (!w.hero.Lives()) return;
        if (face != 0) w.hero.Facing = face;
        w.PutHero(x);
    }

    /// <summary>Puts the hero at the base, and makes it day if asked to.</summary>
    public void BenchHome(bool day)
    {
        if (day) MakeDay();
        BenchPlace(w.Hq.Alive()?.X ?? 0, face: 0);
    }

    void MakeDay() => (w.IsNight, w.CycleT) = (false, World.DayLength * 0.3f);

    /// <summary>If it is day, moves the clock on so that night falls in one second.</summary>
    public void BenchNight()
    {
        if (!w.IsNight) w.CycleT = World.DayLength - 1;
    }

    /// <summary>Lets the meadow grow at once to the width that the tree allows; returns whether it did.</summary>
    public bool BenchLawn() => w.Meadow.BenchFill(w);

    /// <summary>Steers the first player's hero until BenchFree is called.</summary>
    /// <param name="axis">From −1, full speed to the left, to 1, to the right.</param>
    public void BenchDrive(float axis, bool boost) => (GameInput.ForcedAxis, GameInput.ForcedBoost) = (axis, boost);

    /// <summary>Gives the steering back to the keys.</summary>
    public void BenchFree() => (GameInput.ForcedAxis, GameInput.ForcedBoost) = (null, null);

    /// <summary>Like BenchDrive, but towards the boss of the salt den; the hero stands still if there is none.</summary>
    public void BenchBossDrive() => BenchDrive(SaltRock.I.Alive()?.Side ?? 0, boost: false);

    /// <summary>Sets robots, with the hero among them, against creatures of every kind at the left outer wall.</summary>
    public void BenchBrawl(int foes, int robots)
    {
        // Pixels from the base to the line of battle if there is no wall.
        const float NO_WALL = 600;
        // Where the first robot, the hero and the first creature stand, in pixels to the right of that line, and the gap between
        // two creatures.
        const float SQUAD_AT = 30, HERO_AT = 60, FOES_AT = -40, FOE_GAP = 18;
        float line = w.OuterWallX(side: -1) is > 0 and var wall ? -wall : (w.Hq.Alive()?.X ?? 0) - NO_WALL;
        BenchSquad(side: -1, line + SQUAD_AT, step: 1, robots);
        RaidKind[] kinds = [.. AlienParts.Kinds.Concat<RaidKind>(BeastParts.Kinds).Where(kind => kind.Make != null)];
        for (int i = 0; i < foes; i++) w.Hatch(kinds[i % kinds.Length].Make(), side: -1).X = line + FOES_AT - FOE_GAP * i;
        BenchPlace(line + HERO_AT, face: -1);
    }

    /// <summary>Adds armed robots of every kind, on ten spots from an x on.</summary>
    /// <param name="step">1 for a row to the right, −1 for one to the left.</param>
    void BenchSquad(int side, float x, int step, int robots)
    {
        const int SPOTS = 10;
        var units = RobotPicker.Units(hero: false, armedOnly: true);
        for (int i = 0; i < robots && units.Count > 0; i++)
            if (units[i % units.Count] is { Head: { Chassis.Count: > 0 } head } unit)
                w.SpawnUnit(side, x + step * (i % SPOTS) * ROW_GAP, head, unit.Body, head.Chassis[i % head.Chassis.Count]);
    }

    /// <summary>
    /// Sends a titan, a warlord and gunners against the boss of the salt den; returns false if there is none. His claws die after
    /// riseIn seconds, and he rises soon after; at 0 they have to be killed.
    /// </summary>
    public bool BenchBoss(float riseIn)
    {
        const float HERO_BEHIND = 120, WARLORD_AHEAD = 60;
        if (SaltRock.I.Alive() is not { Alive: true } den) return false;
        int side = den.Side;
        if (!w.Breathable) w.ToggleOxygen();
        MakeDay();
        // The warlord attacks a boss only when no cave is left on his side.
        foreach (var cave in w.Caves)
            if (cave.Lives() && cave.Alive && cave.X >= 0 == side > 0) cave.SetFallen();
        // The gunners' post is looked for again, now that the caves have fallen.
        w.WatchReset();
        PlaceGunners(side);

        float line = den.FrontX - BENCH_BOSS_FROM * side;
        BenchPlace(line - HERO_BEHIND * side, side);
        w.PutPilotedTitan(line, side);
        w.warlordSides |= World.SideBit(side);
        var lord = Warlord.Of(side).Alive() ?? Warlord.Restore(side, paid: 0, bossFeared: false, parade: false, run: null);
        lord.BenchEscort(line + WARLORD_AHEAD * side);
        SaltRock.DemoRiseIn = riseIn;
        w.SnapCamera(line, zoom: false);
        return true;
    }

    void PlaceGunners(int side)
    {
        const float BEHIND_POST = 20;
        var head = RobotParts.SoldierHead;
        for (int k = 0; k < BENCH_BOSS_GUNNERS; k++)
            w.SpawnUnit(side, w.GunnerPost(side) - (ROW_GAP * k + BEHIND_POST) * side, head,
                head.Bodies[k % head.Bodies.Count], head.Chassis[k % head.Chassis.Count]);
    }
}
