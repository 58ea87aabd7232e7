namespace Tarnwel;

// The ground behind a cave belongs to the creatures. Those who are there at night draws them out of the cave's back.
public sealed partial class World
{
    SleepingCaves SleepingCaves => field ??= new(this);
    void HeroWakesCaves() => SleepingCaves.HeroWakesCaves();

    /// <summary>How far behind the cave they come out, and how far beyond the farthest robot they walk at first.</summary>
    const float YARD_OUT = 24, YARD_PAST = 30;
    const float LEAST_GAP = 0.5f;

    /// <summary>Seconds until each kind comes for the hero; null while he isn't in a yard.</summary>
    float[] rearHeroT;

    /// <summary>Seconds since each kind last came for robots, on the left and on the right.</summary>
    readonly List<float>[] rearNightT = [[], []];

    /// <summary>Creatures behind a cave come for the hero, and its front keeps quiet; true while that holds.</summary>
    bool RearAmbush(float delta)
    {
        float x = ProwlX;
        bool hunted = Prowler is { IsWhole: true } p && p.Lives() && IsNight && !GameOver && !Cheats.Peace && !OnStand;
        float den = hunted ? DenBehind(x) : float.NaN;
        if (float.IsNaN(den))
        {
            rearHeroT = null;
            return false;
        }
        if (CrowdBehind(SideOf(x), den) >= PROWL_CROWD) return true;
        float[] kinds = GameConfig.I.yard.nightHero;
        rearHeroT ??= FirstWaits(kinds);
        int due = -1;
        for (int i = 0; i < kinds.Length / 2 && i < rearHeroT.Length; i++)
        {
            if (kinds[2 * i + 1] <= 0 || Bestiary.Of(kinds[2 * i]) is not { } card || DifficultyIndex < card.FromSol) continue;
            rearHeroT[i] -= delta;
            if (rearHeroT[i] <= 0) due = i;
        }
        if (due >= 0) Ambush(due, kinds, SideOf(x), den, x);
        return true;
    }

    static float[] FirstWaits(float[] kinds)
    {
        float[] waits = new float[kinds.Length / 2];
        for (int i = 0; i < waits.Length; i++)
            waits[i] = i == 0 ? Math.Max(0, GameConfig.I.rifts.caveFirst) : Math.Max(LEAST_GAP, kinds[2 * i + 1]);
        return waits;
    }

    int CrowdBehind(int side, float den)
    {
        int count = 0;
        foreach (var enemy in Enemies)
            if (enemy.Lives() && enemy.Hp > 0 && SideOf(enemy.X) == side && DenBehind(enemy.X) == den) count++;
        return count;
    }

    void Ambush(int i, float[] kinds, int side, float den, float heroX)
    {
        var card = Bestiary.Of(kinds[2 * i]);
        rearHeroT[i] = Math.Max(LEAST_GAP, kinds[2 * i + 1]);
        var enemy = Hatch(card.Make(), side, DifficultyIndex);
        enemy.X = (den + YARD_OUT) * side;
        enemy.Emerge(side);
        Log.Info($"На задворках ночью: {card.Title} из-за пещеры {den * side:0} к герою x={heroX:0}");
    }

    public void RearHunt(float delta)
    {
        for (int side = -1; side <= 1; side += 2)
        {
            var waits = rearNightT[side < 0 ? 0 : 1];
            if (OnStand || GameOver || Cheats.Peace || Caves.Count == 0 || !YardUnits(side, out float den, out float far))
            {
                waits.Clear();
                continue;
            }
            CaveOf(side, den)?.Wake();
            if (IsNight) HuntUnits(delta, waits, side, den, far);
        }
    }

    void HuntUnits(float delta, List<float> waits, int side, float den, float far)
    {
        float[] kinds = GameConfig.I.yard.nightUnits;
        while (waits.Count < kinds.Length / 2) waits.Add(0);
        for (int i = 0; i < kinds.Length / 2; i++)
        {
            float every = kinds[2 * i + 1];
            var card = every > 0 ? Bestiary.Of(kinds[2 * i]) : null;
            waits[i] = card == null || DifficultyIndex < card.FromSol ? 0 : waits[i] + delta;
            if (card == null || waits[i] < Math.Max(LEAST_GAP, every)) continue;
            waits[i] = 0;
            YardSpawn(card.Make(), side, den, far, card.Title);
        }
    }

    /// <summary>
    /// Robots in a yard of that side: the nearest cave with some behind it, and how far out the farthest of them is.
    /// </summary>
    bool YardUnits(int side, out float den, out float far)
    {
        (den, far) = (float.NaN, 0);
        foreach (var robot in Robots)
        {
            if (!robot.Lives() || robot.Sheltered || SideOf(robot.X) != side) continue;
            float behind = DenBehind(robot.X);
            if (float.IsNaN(behind) || behind > den && !Maths.Near(behind, den)) continue;
            if (!Maths.Near(behind, den)) (den, far) = (behind, 0);
            far = Math.Max(far, Math.Abs(robot.X));
        }
        return !float.IsNaN(den);
    }

    void YardSpawn(Enemy e, int side, float den, float far, string what)
    {
        Hatch(e, side, Math.Max(1, DifficultyIndex));
        e.X = (den + YARD_OUT) * side;
        e.OutboundTo = (far + YARD_PAST) * side;
        e.Emerge(side);
        string when = IsNight ? "ночью" : "днём";
        Log.Info($"Задворки {when}: {what} из-за пещеры {side * den:0} к юнитам до {side * far:0}");
    }

    /// <summary>Before the first sol nobody comes out, but caves wake where robots or the hero are behind them.</summary>
    public void ZeroSolWakes()
    {
        if (RaidRange.On) return;
        HeroWakesCaves();
        if (GameOver || OnStand || Caves.Count == 0) return;
        for (int side = -1; side <= 1; side += 2)
            if (YardUnits(side, out float den, out _)) CaveOf(side, den)?.Wake();
    }
}
