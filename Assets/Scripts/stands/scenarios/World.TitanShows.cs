namespace Tarnwel;

// Launch keys that bring a titan into the field. A party that has a titan keeps that one, and it comes to where the key shows it.
public partial class World
{
    /// <summary>Puts an empty titan behind the hero.</summary>
    internal void ShowTitan()
    {
        const float BEHIND = 200;
        if (!TitanField.I.Lives()) TitanField.Spawn(this, hero.X - BEHIND);
        else if (KeysAreNew && warlordDemo == null)
        {
            LeaveSavedPlace();
            TitanField.I.Resume(hero.X - BEHIND, face: 1, pilot: false, hp: float.NaN);
        }
    }

    /// <summary>Puts an open shaft on one side of the hero, and the titan's parts in a row on the other.</summary>
    void ShowHaul()
    {
        // Pixels from the hero to the parts and to the shaft; and the least from the map's middle to a shaft that a save can hold.
        const float PARTS_FROM = 160, SHAFT_AT = -260, OFF_MIDDLE = 100;
        if (TitanField.I.Lives())
        {
            Log.Warn("--haul: Титан партии цел, таскать нечего");
            return;
        }
        TitanWreckPart.ClearAll();
        TitanWreckPart.SpawnAll(this, hero.X + PARTS_FROM);
        float shaft = hero.X + SHAFT_AT;
        TitanShaft.SpawnEmpty(this, Math.Max(Math.Abs(shaft), OFF_MIDDLE) * Maths.Side(shaft));
    }

    /// <summary>
    /// Puts the hero into the party's titan, or into a new one beside him if it has none. If the titan is to die, it stands beyond
    /// the wall, and otherwise in front of the boss if the key names him.
    /// </summary>
    void ShowInTitan()
    {
        const float BESIDE = 150;
        // The countdown isn't in the party's record, so each new world sets it again: host and guest must start it alike.
        if (titanDieDemo) TitanField.DieIn = 1;
        bool placed = titanDieDemo || titanBossDemo;
        if (TitanField.I.Alive() is { } own && (!placed || !KeysAreNew))
        {
            if (TitanField.SeatIn(0)) return;
            LeaveSavedPlace();
            own.SeatPilot(0);
            return;
        }
        float x = placed ? TitanOutside() : hero.X + BESIDE;
        int face = titanBossDemo ? BossSide : 1;
        PutPilotedTitan(x, face);
    }

    /// <summary>Puts the hero into a whole titan at x: the one from the shaft, if there is a shaft.</summary>
    /// <param name="face">Side to which the titan looks: −1 left, 1 right.</param>
    internal void PutPilotedTitan(float x, int face)
    {
        LeaveSavedPlace();
        if (!TitanField.I.Lives() && TitanShaft.I.Lives()) TitanShaft.I.ForceOut(x, face);
        else
        {
            if (!TitanField.I.Lives()) TitanField.Spawn(this, x);
            TitanField.I.Resume(x, face, pilot: true, hp: float.NaN);
        }
        titanPlaced = true;
    }

    /// <summary>Leaves the walker behind the outermost wall on the boss's side; returns the x for the titan.</summary>
    float TitanOutside()
    {
        const float NO_WALL = 300, BEYOND_WALL = 260, FROM_BOSS = 360;
        int side = BossSide;
        var wall = Walls.Where(w => w.Lives() && w.Solid && (w.X - HomeX) * side > 0).MaxBy(w => w.X * side);
        float wallX = wall?.X ?? hero.X + NO_WALL * side;
        PutHero(wallX - (GameConfig.I.titan.walkerWallGap + Wall.HALF_W) * side);
        float? bossX = titanDieDemo ? null : RiftBoss.I.Alive()?.X ?? SaltRock.I.Alive()?.FrontX;
        return bossX is { } boss ? boss - FROM_BOSS * side : wallX + BEYOND_WALL * side;
    }

    /// <summary>
    /// Lets the second player climb in when the launch key says, as soon as a titan is there and he can. If the first player of a
    /// loaded party sits in it, he gets out.
    /// </summary>
    /// <param name="simT">Game seconds since the tests for two players began.</param>
    internal void CoopTitanTick(float simT)
    {
        const float DIES_IN = 8;
        if (coopTitanAt <= 0 || simT < coopTitanAt || !TitanField.I.Lives() || TitanField.IsDying) return;
        if (!TitanField.SeatIn(1))
        {
            if (!SeatInWalker(1)) return;
            TitanField.I.CheatLeave(seat: 0);
            TitanField.I.DebugBoard(seat: 1);
        }
        coopTitanAt = 0;
        Log.Info("--cooptitan: второй садится в Титана");
        if (coopTitanDie) TitanField.DieIn = DIES_IN;
    }
}
