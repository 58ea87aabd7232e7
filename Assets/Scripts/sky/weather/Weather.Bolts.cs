namespace Tarnwel;

// Lightning strikes a hero's mast, a creature, or the tallest thing around.
public partial class Weather
{
    const float BOLT_FROM = 0.35f;
    const float STRIKE_REACH = 90, STRIKE_COOLDOWN = 45, ENEMY_LURE = 0.25f;

    /// <summary>The share of what a player sees in which bolts fall.</summary>
    const float IN_SIGHT = 0.85f;

    /// <summary>Who was struck lately, and when.</summary>
    readonly List<(Entity Who, float At)> struck = [];

    /// <summary>Seconds until the next bolt; they pass faster in a stronger storm.</summary>
    float boltT;

    public int Strikes;

    /// <summary>Lightning struck here, and hit this or nothing.</summary>
    public event Action<Vector2, Entity> Strike;

    /// <summary>Bolts fall.</summary>
    public bool Striking => Storm >= BOLT_FROM;

    public static bool CanStrike(World world) =>
        !world.GameOver && !world.ScreenStopsWorld && !world.MenuHoldsWorld && !world.SandboxOpen && !world.GardenOpen;

    /// <summary>Where a bolt hits: a creature's body, or the top of a mast.</summary>
    public static Vector2 Tip(Entity e) =>
        e is Enemy enemy ? enemy.Pos + new Vector2(0, enemy.AimHeight) : e.Pos + e.AntennaFoot() + new Vector2(0, e.AntennaLen());

    void Bolts(World world, float dt)
    {
        if (!Striking || !CanStrike(world))
        {
            boltT = Math.Max(boltT, 1);
            return;
        }
        boltT -= Storm * dt;
        if (boltT > 0) return;
        boltT = Dice.Range(Cfg.lightningGapMin, Cfg.lightningGapMax) / (Gale(Now) ? 3 : 1);
        Bolt(world);
    }

    void Bolt(World world)
    {
        struck.RemoveAll(static s => !s.Who.Lives() || WorldTime.Now - s.At >= STRIKE_COOLDOWN);
        float x = 0;
        var target = AimedHero(world) ?? TallestMast(world, x = AimPoint(world));
        var at = target == null ? new(x, 0) : Tip(target);
        if (target != null)
        {
            struck.RemoveAll(s => s.Who == target);
            struck.Add((target, WorldTime.Now));
        }
        Strikes++;
        Crack(at, target);
        Struck(target);
        AddRumble(world, at, ThunderDelay(world, at.X));
    }

    /// <summary>A bolt at a chosen place, which harms nobody.</summary>
    public void Zap(Vector2 at, Entity target)
    {
        if (!World.I.Lives()) return;
        Crack(at, target);
        AddRumble(World.I, at, 0);
    }

    void Crack(Vector2 at, Entity target)
    {
        flashT = 0;
        Sfx.At("strike", at.X);
        Strike?.Invoke(at, target);
    }

    /// <summary>One of those who sit in their walkers, if the bolt is meant for them.</summary>
    static Entity AimedHero(World world)
    {
        if (Cfg.heroStrike <= 0) return null;
        int count = 0;
        var walkers = world.Walkers();
        foreach (var walker in walkers)
            if (walker.Machine) count++;
        if (count == 0) return null;
        int n = count == 1 ? 0 : Dice.Range(0, count);
        bool hit = Dice.value * 100 < Cfg.heroStrike;
        foreach (var walker in walkers)
            if (walker.Machine && n-- == 0) return hit ? walker : null;
        return null;
    }

    float AimPoint(World world)
    {
        float x = world.RandomSeenX(IN_SIGHT);
        if (float.IsNaN(x)) x = world.CameraX;
        x = Math.Clamp(x, World.WorldLo, World.WorldHi);
        return Dice.value < ENEMY_LURE && LuredEnemy(world) is { } enemy ? enemy.X : x;
    }

    /// <summary>Any creature in sight, as likely this as that.</summary>
    Enemy LuredEnemy(World world)
    {
        Enemy lured = null;
        int count = 0;
        foreach (var enemy in world.Enemies)
        {
            if (!enemy.Lives() || world.PlayerDistance(enemy.X) > IN_SIGHT * world.SeenHalf || JustStruck(enemy)) continue;
            if (Dice.Range(0, ++count) == 0) lured = enemy;
        }
        return lured;
    }

    bool JustStruck(Entity e)
    {
        foreach (var (who, at) in struck)
            if (who == e && WorldTime.Now - at < STRIKE_COOLDOWN) return true;
        return false;
    }

    static void Struck(Entity target)
    {
        switch (target)
        {
            case ChargeStation station: station.AddEnergy(Cfg.strikeEnergy); break;
            case Protagonist hero: hero.CatchLightning(); break;
            case Robot robot: robot.Damage(float.PositiveInfinity); break;
            case Enemy enemy: enemy.Hit(float.PositiveInfinity, Harm.Laser, Tip(enemy)); break;
            case Grazer beast: beast.Fill(); break;
        }
    }
}
