using static Tarnwel.ColossusData;

namespace Tarnwel;

// A landing foot raises dust, shakes the view and kills the creatures under it. Heroes and robots come to no harm.
public partial class ColossusRig
{
    /// <summary>Maximum height in pixels of a creature that is still crushed.</summary>
    const float CRUSH_UP = 20;

    /// <summary>Power that FootDust gets for the colossus's usual step; a titan's has 1.3.</summary>
    const float FOOT_DUST = 2;

    const int PUFFS = 6;

    /// <summary>Strength of each puff of dust.</summary>
    const float PUFF_POWER = 0.9f;

    /// <summary>The gust around a foot: its strength, and the pixels that it reaches beyond the sole.</summary>
    const float GUST_POWER = 0.8f, GUST_BEYOND = 20;
    const float LEAST_SHAKE_TIME = 0.05f;

    [Lasting("A scratch list, empty between calls.")] static readonly List<Enemy> underfoot = [];

    /// <summary>
    /// trod: a bit for each leg that has landed in this frame. trodK: weight of the heaviest landing, 1 for a usual step.
    /// </summary>
    int trod;
    float trodK;

    void Thud(int leg, float weight)
    {
        Sfx.At("colossus_step", Ahead(HipX[leg]));
        trod |= 1 << leg;
        trodK = Math.Max(trodK, weight);
    }

    /// <param name="moving">Pixels by which the owner is about to move the machine.</param>
    void Trample(float moving)
    {
        var (landed, k, w) = (trod, trodK, World.I);
        (trod, trodK) = (0, 0);
        if (landed == 0 || !w.Lives()) return;
        float lo = float.MaxValue, hi = float.MinValue;
        for (int leg = 0; leg < Legs; leg++)
        {
            if ((landed & 1 << leg) == 0 || !SoleAt(leg, out float from, out float to)) continue;
            Tread(w, from + moving, to + moving, k);
            (lo, hi) = (Math.Min(lo, from), Math.Max(hi, to));
        }
        var cfg = GameConfig.I.colossus;
        if (lo < hi && cfg.stepShake > 0)
            w.Shake(k * cfg.stepShake, Math.Max(cfg.stepShakeTime, LEAST_SHAKE_TIME), (lo + hi) / 2, swell: false);
    }

    /// <summary>Gets the left and right end of this leg's sole in the world; returns false while it is in the air.</summary>
    public bool SoleAt(int leg, out float from, out float to)
    {
        from = to = 0;
        if (legs[leg].Sprite is not { } picture || !soles.TryGetValue(picture, out var sole) || sole.First < 0) return false;
        float heel = Ahead(legLeft[leg] + sole.First), toe = Ahead(legLeft[leg] + sole.Last + 1);
        (from, to) = (Math.Min(heel, toe), Math.Max(heel, toe));
        return true;
    }

    void Tread(World w, float from, float to, float k)
    {
        for (int i = 0; i < PUFFS; i++) w.DragDust(new(Vary(from, to), 1), i % 2 == 0 ? 1 : -1, PUFF_POWER * k);
        FootDust.Rise(from, to, FOOT_DUST * k);
        var middle = new Vector2((from + to) / 2, 0);
        MonsterPollen.Blow(middle, (to - from) / 2 + GUST_BEYOND, GUST_POWER * k);
        SnowCore.Blow(middle, (to - from) / 2 + GUST_BEYOND, GUST_POWER * k);

        int crushed = Leech.SquashUnder(w, from, to, Facing) + SandFleas.SquashUnder(w, from, to, Facing) + Crush(w, from, to);
        if (crushed > 0) GameTrace.Ev("колосс", $"стопа раздавила {crushed}");
    }

    static int Crush(World w, float from, float to)
    {
        foreach (var enemy in w.Enemies)
            if (Crushable(enemy) && enemy.X + enemy.Width / 2 >= from && enemy.X - enemy.Width / 2 <= to) underfoot.Add(enemy);
        foreach (var enemy in underfoot)
        {
            // The hit does no damage. It only makes the creature fall apart as in a blast.
            if (enemy.Lives()) enemy.Hit(dmg: 0, Harm.Blast, new(enemy.X, 0));
            if (enemy.Lives() && enemy.Hp > 0) enemy.Slay();
        }
        int count = underfoot.Count;
        underfoot.Clear();
        return count;
    }

    /// <summary>Whether a foot kills this creature. A boss's limbs, which OwnerSaves marks, are spared.</summary>
    static bool Crushable(Enemy enemy) =>
        enemy.Lives()
            && enemy is { Enabled: true, Hp: > 0, Targetable: true, Flies: false, OwnerSaves: false, Pos.Y: <= CRUSH_UP };
}
