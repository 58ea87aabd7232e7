namespace Tarnwel;

/// <summary>
/// Holes, fire and smoke on the hull of a lying wreck. A partner's repair welds the holes shut; without one the hull burns out.
/// Either way this component removes itself in the end.
/// </summary>
[NotSaved("огонь на развалинах героя: загорается заново, когда он снова ложится")]
public sealed partial class WreckBurn : Component
{
    /// <summary>Seconds for which the holes burn at full strength.</summary>
    const float BLAZE_TIME = 6;

    /// <summary>Seconds after which the holes have gone out.</summary>
    const float BURN_TIME = 20;

    /// <summary>Puffs and embers per second.</summary>
    const float SMOKE_RATE = 8, EMBER_RATE = 3;

    /// <summary>Size in pixels of the field on which the fire is drawn.</summary>
    const int FIELD_W = 220, FIELD_H = 110;

    /// <summary>Pixels by which the field of the smoke is wider and higher than the column of smoke is high.</summary>
    const int SMOKE_MORE_W = 260, SMOKE_MORE_H = 80;

    /// <summary>Pixels by which the middle of the fire's field lies ahead of the hull.</summary>
    const int FIELD_AHEAD = 30;

    /// <summary>Seconds from the moment when the torn-off arm snaps back on until nothing is left to show.</summary>
    const float AFTERGLOW = 2.1f;

    // Sorting orders above the torso's.
    const int L_HULL = 1, L_LOOSE = 2, L_SMOKE = 4, L_FIRE = 5, L_MOTES = 6, L_FLASH = 7;

    SpriteRenderer torso;
    Func<SpriteRenderer> arm;

    /// <summary>A layer over the torso that shows its damage; once the wreck dies, all of the torso.</summary>
    Piece hull;
    TitanFire fire;
    WarlordSmoke smoke;

    /// <summary>Sorting order of the torso.</summary>
    int ord;

    /// <summary>Seconds since the wreck caught fire.</summary>
    float t;

    /// <summary>Puffs and embers that are due; whole ones fly off.</summary>
    float smokeAcc, emberAcc;

    static GameConfig.ProtagonistCfg Cfg => GameConfig.I.protagonist;
    static float Wind => Weather.I.Alive()?.WindNow ?? 0.2f;

    SpriteRenderer Arm => arm?.Invoke().Alive();

    /// <summary>Strength at which the holes burn, 0 to 1.</summary>
    float Burn => weldT >= 0 ? 0 : 1 - Ease.Smooth(Maths.Share(BLAZE_TIME, BURN_TIME, t));

    /// <summary>Sets a lying wreck on fire; returns null without a picture of the hull.</summary>
    /// <param name="armOf">Returns the arm that was torn off, which burns too; null if there is none. Asked all the time.</param>
    /// <param name="pilot">The pilot's picture; no hole is punched through him, because he is alive and may be saved.</param>
    public static WreckBurn Begin(SpriteRenderer torso, Func<SpriteRenderer> armOf, SceneObject stage,
        SpriteRenderer pilot)
    {
        if (!torso.Lives() || !torso.Sprite.Lives()) return null;
        var burn = new SceneObject("WreckBurn", stage).Add<WreckBurn>();
        (burn.torso, burn.arm, burn.ord) = (torso, armOf, torso.Order);
        burn.Build(pilot.Lives() ? Tex.InkRect(pilot) : null);
        return burn;
    }

    void Build(Rect? spared)
    {
        hull = new("damage", torso.Object, Picture.Of(torso.Sprite), torso, ord + L_HULL);
        FindGlass();
        PlanDamage(torso.Sprite.Name, spared);
        float x = torso.Object.Position.X;
        fire = TitanFire.Make(Object, ord + L_FIRE, FIELD_W, FIELD_H);
        fire.Short = true;
        fire.Follow(x + FIELD_AHEAD * hull.Side);
        int column = Maths.RoundInt(Cfg.wreckSmokeHeight);
        smoke = new SceneObject("smoke", Object).Add<WarlordSmoke>();
        int seed = Maths.RoundInt(Math.Abs(x)) + 3;
        smoke.Init(x, y0: -4, width: column + SMOKE_MORE_W, height: column + SMOKE_MORE_H, ord + L_SMOKE, SOOT, seed);
        Paint(dt: 0);
    }

    protected override void OnFrame()
    {
        float dt = Time.Delta;
        t += dt;
        budget = Math.Min(budget + ALIVE_MAX * dt, BUDGET_MAX);
        ShardsTick(dt);
        if (deathT >= 0) DeathTick(dt);
        else if (torso.Lives()) LieTick(dt);
        else Object.Discard();
    }

    void LieTick(float dt)
    {
        if (Burn > 0.02f) Blaze(dt);
        Smoke(dt);
        if (weldT is >= 0 and < WELD_TIME) weldT += dt;
        if (surgeT >= 0) surgeT += dt;
        PileTick();
        fire.Tick(dt, visible: true);
        Paint(dt);
        if (surgeT >= AFTERGLOW && !fire.Burning && pile == null) Object.Discard();
    }

    void Blaze(float dt)
    {
        // Heat of a fire that has almost gone out.
        const float LEAST_HEAT = 8;
        float Flicker(float strength, float seed) => Burn * strength * (0.6f + 0.4f * Maths.Perlin(3 * t, seed)) + LEAST_HEAT;
        foreach (var hole in holes)
            fire.Heat(hull.ToWorld(hole.Px), Math.Max(Maths.RoundInt(0.6f * hole.R), 1), Flicker(strength: 13, hole.Seed));
        if (Arm is { } lost) fire.Heat(ArmFirePoint(lost), half: 2, Flicker(strength: 12, seed: 50));
        if (holes.Count == 0) return;
        for (emberAcc += EMBER_RATE * Burn * dt; emberAcc >= 1; emberAcc--)
            Emit(HOLE_EMBER, AnyHole() + new Vector2(0, 2), EMBER);
    }

    /// <summary>Returns the place where the torn-off arm burns.</summary>
    static Vector2 ArmFirePoint(SpriteRenderer arm) => new(arm.Bounds.Center.X, Math.Max(arm.Bounds.Y + 4, 1));

    Vector2 AnyHole() => hull.ToWorld(SharedRandom.Pick(holes).Px);
    Vector2 OverAnyHole() => AnyHole() + new Vector2(Vary(-3, 3), 8);

    void Smoke(float dt)
    {
        float left = 1 - WeldShare;
        smoke.Alpha = left * (1 - Cfg.wreckSmokeClear);
        if (left <= 0.01f || holes.Count == 0) return;
        for (smokeAcc += SMOKE_RATE * dt; smokeAcc >= 1; smokeAcc--) TallPuff(OverAnyHole());
    }

    /// <summary>Removes the layer of damage, which may hang on the hero, who stays.</summary>
    protected override void OnGone() => hull?.Kill();
}
