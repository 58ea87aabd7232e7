namespace Tarnwel;

/// <summary>Robots in the yard behind a cave wake it, and at night creatures come out of its back after them.</summary>
sealed class YardHunt(World w)
{
    /// <summary>Pixels beyond the farthest robot to which the creatures walk at first.</summary>
    const float PAST_ROBOTS = 30;

    /// <summary>
    /// Seconds of night that each kind has waited to come for robots, left and right. The kinds are in the order of the settings.
    /// </summary>
    readonly List<float>[] rearNightT = [[], []];

    /// <summary>Wakes each side's nearest cave with robots behind it, and at night sends creatures after those.</summary>
    public void RearHunt(float delta)
    {
        for (int side = -1; side <= 1; side += 2)
        {
            var since = rearNightT[side < 0 ? 0 : 1];
            if (w.OnStand || w.GameOver || Cheats.Peace || w.Caves.Count == 0 || !YardUnits(side, out float den, out float far))
            {
                since.Clear();
                continue;
            }
            w.CaveOf(side, den)?.Wake();
            if (w.IsNight) HuntUnits(delta, since, side, den, far);
        }
    }

    /// <summary>Like RearHunt, but never sends creatures, and wakes the caves even while the peace cheat is on.</summary>
    public void WakeCaves()
    {
        if (w.GameOver || w.OnStand || w.Caves.Count == 0) return;
        for (int side = -1; side <= 1; side += 2)
            if (YardUnits(side, out float den, out _)) w.CaveOf(side, den)?.Wake();
    }

    void HuntUnits(float delta, List<float> since, int side, float den, float far)
    {
        // Pairs of numbers: a kind, and the seconds between two creatures of it; 0 for never.
        float[] kinds = GameConfig.I.yard.nightUnits;
        while (since.Count < kinds.Length / 2) since.Add(0);
        for (int i = 0; i < kinds.Length / 2; i++)
        {
            float every = kinds[2 * i + 1];
            var card = every > 0 ? Bestiary.Of(kinds[2 * i]) : null;
            since[i] = card == null || w.DifficultyIndex < card.FromSol ? 0 : since[i] + delta;
            if (card == null || since[i] < Math.Max(YardAmbush.LEAST_GAP, every)) continue;
            since[i] = 0;
            YardSpawn(card.Make(), side, den, far, card.Title);
        }
    }

    /// <summary>Looks for robots in the yards (the ground behind the caves) of a side; false if there are none.</summary>
    /// <param name="den">How far out the nearest cave with robots behind it stands.</param>
    /// <param name="far">How far out the farthest of these robots is.</param>
    bool YardUnits(int side, out float den, out float far)
    {
        // While den is NaN, no comparison with it is true, so that the first robot in a yard always sets it.
        (den, far) = (float.NaN, 0);
        foreach (var robot in w.Robots)
        {
            if (!robot.Lives() || robot.Sheltered || Maths.Side(robot.X) != side) continue;
            float behind = w.DenBehind(robot.X);
            if (float.IsNaN(behind) || behind > den && !Maths.Near(behind, den)) continue;
            if (!Maths.Near(behind, den)) (den, far) = (behind, 0);
            far = Math.Max(far, Math.Abs(robot.X));
        }
        return !float.IsNaN(den);
    }

    /// <summary>Puts a creature behind a cave, from where it goes outward.</summary>
    void YardSpawn(Enemy e, int side, float den, float far, string what)
    {
        w.Hatch(e, side);
        e.X = (den + YardAmbush.YARD_OUT) * side;
        e.OutboundTo = (far + PAST_ROBOTS) * side;
        e.Emerge(side);
        Log.Info($"Задворки ночью: {what} из-за пещеры {side * den:0} к юнитам до {side * far:0}");
    }
}
