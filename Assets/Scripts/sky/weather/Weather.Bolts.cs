namespace Tarnwel;

// Lightning strikes a hero's mast, a creature, or the tallest thing around.
public partial class Weather
{
    /// <summary>Strength of the storm from which on bolts fall.</summary>
    const float BOLT_FROM = 0.35f;

    /// <summary>Pixels within which a bolt finds something tall.</summary>
    const float STRIKE_REACH = 90;

    /// <summary>
    /// Seconds for which a thing that was struck isn't struck again. A bolt that is meant for a hero hits him all the same.
    /// </summary>
    const float STRIKE_COOLDOWN = 45;

    /// <summary>Chance that a bolt comes down around a creature. It still hits the tallest thing there.</summary>
    const float ENEMY_LURE = 0.25f;

    /// <summary>Share of a player's view, from its middle, in which bolts fall.</summary>
    const float IN_SIGHT = 0.85f;

    /// <summary>Things that lightning struck lately, and when.</summary>
    readonly List<(Entity Who, float At)> struck = [];

    /// <summary>Seconds until the next bolt in the strongest storm. In a weaker one they pass more slowly.</summary>
    float boltT;

    /// <summary>Bolts that have fallen since the party began or was loaded. Only reports tell of it.</summary>
    public int Strikes;

    /// <summary>Raised when lightning strikes: with the place, and with what it hit, or null.</summary>
    public event Action<Vector2, Entity> Strike;

    /// <summary>Whether the storm is strong enough for bolts.</summary>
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
        var target = AimedHero(world);
        if (target == null)
        {
            x = AimPoint(world);
            target = TallestMast(world, x);
        }
        var at = target == null ? new(x, 0) : Tip(target);
        if (target != null)
        {
            struck.RemoveAll(s => s.Who == target);
            struck.Add((target, WorldTime.Now));
        }
        Strikes++;
        Crack(at, target);
        Affect(target);
        AddRumble(world, at, ThunderDelay(world, at.X));
    }

    /// <summary>Throws a bolt at a chosen place. It harms nobody, but cracks the dome of a tree nearby.</summary>
    public void Zap(Vector2 at, Entity target)
    {
        if (!World.I.Lives()) return;
        Crack(at, target);
        AddRumble(World.I, at, delay: 0);
    }

    /// <summary>Shows and sounds a bolt, and raises <see cref="Strike"/>. The thunder comes separately.</summary>
    void Crack(Vector2 at, Entity target)
    {
        flashT = 0;
        Sfx.At("strike", at.X);
        Strike?.Invoke(at, target);
    }

    /// <summary>Decides by the dice whether the bolt is meant for a hero in his walker. Returns him, or else null.</summary>
    static Entity AimedHero(World world)
    {
        if (Cfg.heroStrike <= 0) return null;
        int count = 0;
        var walkers = world.Walkers();
        foreach (var walker in walkers)
            if (DrawsBolts(walker)) count++;
        if (count == 0) return null;
        int n = count == 1 ? 0 : Dice.Range(0, count);
        bool hit = Dice.value * 100 < Cfg.heroStrike;
        foreach (var walker in walkers)
            if (DrawsBolts(walker) && n-- == 0) return hit ? walker : null;
        return null;
    }

    /// <summary>Whether lightning can strike a walker: not one that its pilot has left on foot, nor one in the rocket's hangar.</summary>
    static bool DrawsBolts(Protagonist walker) => walker.Machine && !walker.Concealed;

    /// <summary>Returns the x around which the bolt finds its target: at random somewhere in sight, or that of a creature.</summary>
    float AimPoint(World world)
    {
        float x = Math.Clamp(world.RandomSeenX(IN_SIGHT), World.WorldLo, World.WorldHi);
        return Dice.value < ENEMY_LURE && LuredEnemy(world) is { } enemy ? enemy.X : x;
    }

    /// <summary>A random creature in sight; null if there is none.</summary>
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

    /// <summary>Harms, charges or feeds what the lightning has hit.</summary>
    static void Affect(Entity target)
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
