namespace Tarnwel;

/// <summary>
/// Shows the warlord for a launch key: landing (no word), besieging a cave ("siege"), in front of the boss with the eye ("boss")
/// or of the salt den ("salt"), at the parade ("salute"), or pacing to and fro ("walk", "run", "walkrun").
/// The word may end with "left", for the left side of the map.
/// </summary>
sealed class WarlordShow(World w)
{
    /// <summary>Pixels behind their post at which gunners wait, and between two of them.</summary>
    const float LINE_BEHIND = 20, LINE_GAP = 14;

    public void WarlordSetup()
    {
        const float BEHIND_WALL = 120;
        int side = w.warlordDemo.EndsWith("left") ? -1 : 1;
        string scene = side < 0 ? w.warlordDemo[..^"left".Length] : w.warlordDemo;
        // "bossoxygen" is the same scene with oxygen in the air.
        if (scene.StartsWith("boss")) scene = "boss";
        // A new map has the boss on the side that the word names, but a saved one has him where he always was.
        if (scene is "salute" or "salt" or "boss") side = World.BossSide;

        var wall = RaiseWalls(side, scene);
        // Gunners on the warlord's side of the map, and on the other side.
        var (own, other) = scene switch { "salt" => (15, 0), "salute" => (24, 4), "boss" => (8, 8), _ => (4, 0) };
        if (w.KeysAreNew)
        {
            LineUpGunners(side, own);
            LineUpGunners(-side, other);
        }
        if (scene != "") ShowAt(side, scene, wall);
        else if (wall != null) w.PutHero(wall.X - BEHIND_WALL * side);
    }

    /// <summary>
    /// Puts up walls in the side's first two places, or in its last two for a scene with a boss; then the side's caves fall and
    /// the sky clears, too. "salt" gets only the outer wall. Returns the outer wall; null if the side has no place for it.
    /// </summary>
    Wall RaiseWalls(int side, string scene)
    {
        // Slot of the inner one of the two walls.
        int inner = 0;
        if (scene is "salute" or "salt" or "boss")
        {
            foreach (var cave in w.Caves)
                if (cave.Alive && World.SideOf(cave.X) == side) cave.SetFallen();
            foreach (var wall in w.Walls)
                if (wall.Side == side) inner = Math.Max(inner, wall.Slot - 1);
            (Weather.HoldClear, Fog.Off) = (true, true);
        }
        if (scene != "salt") Put(inner, 1);
        Put(inner + 1, scene == "salt" ? 2 : 1);
        w.RefreshWalls();
        return w.WallAt(side, inner + 1);

        void Put(int slot, int level)
        {
            if (w.WallAt(side, slot) is { } wall) (wall.Level, wall.Pending, wall.Hp) = (level, false, Wall.MaxHp(level));
        }
    }

    void LineUpGunners(int side, int count)
    {
        var head = RobotParts.SoldierHead;
        for (int k = 0; k < count; k++)
        {
            float x = w.GunnerPost(side) - (LINE_BEHIND + LINE_GAP * k) * side;
            w.SpawnUnit(side, x, head, head.Bodies[k % head.Bodies.Count], head.Chassis[k % head.Chassis.Count]);
        }
    }

    void ShowAt(int side, string scene, Wall wall)
    {
        const float BEHIND_HIM = 90;
        w.warlordSides |= World.SideBit(side);
        // A loaded party may have brought its own.
        Warlord.Of(side)?.Object.DiscardNow();
        var lord = Warlord.Restore(side, paid: 0, bossFeared: false, parade: false, run: null);
        w.PutHero(lord.X - BEHIND_HIM * side);
        switch (scene)
        {
            case "siege": SiegeSetup(side, lord); break;
            case "salt" or "boss": BossArmySetup(side, wall); break;
            case "salute": SaluteSetup(side, lord, wall); break;
            case "walk" or "run" or "walkrun": lord.DebugTreadmill(run: scene == "run", swap: scene == "walkrun"); break;
        }
    }

    void SiegeSetup(int side, Warlord lord)
    {
        const float MARCH = 300, BEHIND_HERO = 50;
        lord.DebugMuster();
        if (float.IsNaN(lord.SiegeTargetX)) return;
        w.PutHero(lord.SiegeTargetX - (GameConfig.I.rifts.siegeStop + MARCH) * side);
        lord.DebugPlace(w.hero.X - BEHIND_HERO * side);
    }

    /// <summary>Puts the hero into a titan behind the wall, looking toward the boss.</summary>
    void BossArmySetup(int side, Wall wall)
    {
        const float TITAN_BEHIND_WALL = 160, WALKER_BEHIND_TITAN = 140;
        float x = wall.Lives() ? wall.X - TITAN_BEHIND_WALL * side : w.hero.X;
        w.PutHero(x - WALKER_BEHIND_TITAN * side);
        w.PutPilotedTitan(x, side);
    }

    /// <summary>Lets the boss with the eye die soon. On a side without a living boss, the parade begins at once.</summary>
    void SaluteSetup(int side, Warlord lord, Wall wall)
    {
        const float BEHIND_THE_WALL = 80, BEHIND_HIM = 300, BOSS_SECONDS = 9;
        w.PutHero(wall.Lives() ? wall.X - BEHIND_THE_WALL * side : lord.X - BEHIND_HIM * side);
        w.PutPilotedTitan(lord.X, -side);
        RiftBoss.DemoKillAt = BOSS_SECONDS;
        if (SideBosses.On(side) is not { Alive: true }) lord.DebugParade();
    }
}
