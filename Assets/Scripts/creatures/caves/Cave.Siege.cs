namespace Tarnwel;

// A cave under fire wakes, and sends out the biome's creatures for as long as robots with the gunner's job are near it.
public sealed partial class Cave
{
    /// <summary>Half the width, and the full height, of the mound's outline, which stops shots, in pixels.</summary>
    const float HIT_HALF = 31, HIT_TALL = 41;

    /// <summary>How boxy the mound's outline is: 2 is an ellipse, more fills its corners.</summary>
    const float HIT_ROUND = 2.5f;

    /// <summary>Minimum seconds between two showers of chips that a laser knocks out.</summary>
    const float LASER_FX_GAP = 0.07f;

    readonly CaveDebris debris = new();

    /// <summary>
    /// Seconds that the cave has run, and the value of this clock from which a laser may knock out chips again.
    /// </summary>
    float clock, laserFxT;

    /// <summary>True from a hit on, for as long as gunners are near.</summary>
    bool sieged;

    /// <summary>Share of the pause before the next defenders that is left, from 1 to 0.</summary>
    public float DefendPause;

    /// <summary>Who hurt the cave last, for the statistics.</summary>
    string lastBy = "";

    public float SiegeX => X;
    public bool Standing => Alive && !Falling;

    /// <summary>Whether shots can hit it now: always, as a cave has no cover. Once it has fallen, Standing is false.</summary>
    public bool Open => true;

    /// <summary>World x of the edge that faces x.</summary>
    public float EdgeX(float x) => x < X ? X - HIT_HALF : X + HIT_HALF;

    /// <summary>Where gunners aim.</summary>
    public Vector2 Mouth => Pos + new Vector2(0, 12);

    public Vector2 HitPoint(Vector2 from)
    {
        var middle = Pos + new Vector2(0, 16);
        float far = Vector2.Distance(from, middle);
        if (far < 0.5f) return from;
        var way = (middle - from) / far;
        for (float d = 0; d <= far; d++)
            if (Hits(from + way * d)) return from + way * d;
        return middle;
    }

    bool Hits(Vector2 p)
    {
        float up = (p.Y - Pos.Y) / HIT_TALL;
        return up >= 0 && Maths.Pow(Math.Abs(p.X - X) / HIT_HALF, HIT_ROUND) + Maths.Pow(up, HIT_ROUND) <= 1;
    }

    public void Damage(float dmg, int side, Entity who)
    {
        if (!Standing || !(dmg > 0)) return;
        lastBy = GameStats.Who(who);
        if (Hp < 0) Hp = MaxHp;   // never hit before
        Wake();
        HpView.CaveDamage(this, Math.Min(dmg, Hp));
        Hp -= dmg;
        sieged = true;
        if (Hp <= 0) Fall();
    }

    public void HitFx(Vector2 at, bool rocket, bool laser)
    {
        if (!Standing || laser && clock < laserFxT) return;
        if (laser) laserFxT = clock + LASER_FX_GAP;
        var dir = Vector2.Normalize(at - Pos - new Vector2(0, 0.4f * HIT_TALL));
        if (rocket)
        {
            debris.Splash(at, dir, stones: 26, drops: 30, slow: 70, fast: 240, big: 0.45f);
            debris.Flash(at, size: 70);
            debris.Flash(at + new Vector2(SharedRandom.Range(-10f, 10f), SharedRandom.Range(4f, 14f)), size: 46);
            World.I.Shake(amp: 3.5f, time: 0.4f, at.X, swell: false);
        }
        else RootSplash(at, dir, SharedRandom.Range(3, 6), SharedRandom.Range(4, 8));
    }

    /// <summary>
    /// Throws a few stones and drops out of the cave: for a hit, and while an outpost's beacon drills into its ruin's root.
    /// </summary>
    public void RootSplash(Vector2 at, Vector2 dir, int stones, int drops) =>
        debris.Splash(at, dir, stones, drops, slow: 40, fast: 120, big: 0.1f);

    /// <summary>Sends the defenders home.</summary>
    public void SiegeOver()
    {
        if (World.I.Lives()) Defenders.GoHome(World.I, X);
    }

    /// <summary>Sends out creatures in waves while gunners besiege the cave.</summary>
    void Defend(float dt, World w)
    {
        if (!sieged) return;
        var rifts = GameConfig.I.rifts;
        sieged = Defenders.GunnerNear(w, X, rifts.siegeHold);
        if (!sieged) return;
        DefendPause -= dt / rifts.DefendEveryNow;
        if (DefendPause > 0) return;
        DefendPause = 1;
        for (int left = Defenders.WaveSize(w, X); left > 0; left--) w.SpawnDefender(this);
    }
}
