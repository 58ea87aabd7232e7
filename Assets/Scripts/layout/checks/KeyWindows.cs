using static Tarnwel.World;

namespace Tarnwel;

/// <summary>What must stay in clear view on the map, and whether it does.</summary>
sealed class KeyWindows(World w)
{
    public const string SECRET_DOOR = "вход в секретку", RIDDLE = "загадка стеклодувни";

    /// <summary>Heights in pixels that must stay clear: at a secret door, and at things without a height of their own.</summary>
    const float DOOR_TOP = 70, PLAIN_TOP = 32;

    /// <summary>Opacity up to which a picture doesn't count.</summary>
    const float FAINT = 0.01f;

    /// <summary>Titles of all that may stand in front of the forest's trees: walls, turrets and a secret door.</summary>
    public static string[] WallTitles() =>
        [Layout.Find(nameof(Wall)).Title, Layout.Find(nameof(Turret)).Title, Layout.TurretStop.Title, SECRET_DOOR];

    /// <summary>The areas around all things that keep ground. They must stay in clear view, but for those of Loose things.</summary>
    public List<Layout.Window> LayoutKeys()
    {
        var windows = new List<Layout.Window>();
        foreach (var e in w.Stage.GetAll<Entity>())
        {
            if (Layout.Find(e.GetType()) is not { } passport) Layout.Unknown(e.GetType());
            else if (passport.Role != Layout.Role.Skip && e is not TurretOrb { Afield: false })
                windows.Add(KeyWindow(e, passport));
        }
        foreach (float stop in w.TurretStops())
            Add(Layout.TurretStop.Title, (stop - TURRET_HALF, stop + TURRET_HALF), Layout.TurretStop.Height);
        w.AddShaftWindow(windows);
        if (w.derelict.Lives()) Add(SECRET_DOOR, CabinDoor(w.derelict.X), DOOR_TOP);
        if (w.forest.Lives()) Add(SECRET_DOOR, ForestDoor(w.forest.X), DOOR_TOP);
        if (w.glassworks.Lives()) Add(RIDDLE, Glassworks.KeySpan(w.glassworks.X), GlassworksKit.KeyTop);
        return windows;

        void Add(string title, (float lo, float hi) span, float top) =>
            windows.Add(Layout.WindowOf(title, span.lo, span.hi, top));
    }

    /// <summary>
    /// The area around a thing that must stay in clear view. The titan's parts lie so close together that theirs has no margin.
    /// </summary>
    Layout.Window KeyWindow(Entity e, Layout.Passport passport)
    {
        var window = EntityWindow(e, passport, out _);
        return e is TitanWreckPart ? window with { Lo = window.SpanLo, Hi = window.SpanHi } : window;
    }

    /// <summary>Returns the area around a thing that must stay in clear view, and the thing's own height.</summary>
    /// <param name="passport">What the planner knows of all things of this kind.</param>
    public Layout.Window EntityWindow(Entity e, Layout.Passport passport, out float top)
    {
        top = passport.Height;
        float lo = float.PositiveInfinity, hi = float.NegativeInfinity;
        e.Object.GetAll(w.drawn);
        foreach (var part in w.drawn)
        {
            if (!part.Enabled || !part.Sprite.Lives() || part.Color.A <= FAINT) continue;
            var box = part.Bounds;
            if (box.Top <= 0) continue;
            (top, lo, hi) = (Math.Max(top, box.Top), Math.Min(lo, box.X), Math.Max(hi, box.Right));
        }
        w.drawn.Clear();

        if (e is SandOracle) top = Math.Max(top, SandOracle.Height);
        float half = FixedHalf(e);
        if (half > 0) (lo, hi) = SpanAround(e.X, half);
        else if (e == w.Board) (lo, hi) = Joined((lo, hi), w.BoardSpan());
        else if (FactoryFootOf(e) is { } foot) (lo, hi) = (e.X + foot.lo, e.X + foot.hi);
        else if (passport.Half > 0) (lo, hi) = Joined((lo, hi), SpanAround(e.X, Math.Max(passport.Half, LEAST_HALF)));
        else if (lo > hi) (lo, hi) = SpanAround(e.X, LEAST_HALF);
        return Layout.WindowOf(passport.Title, lo, hi, top, passport.Role == Layout.Role.Loose, passport.Building);
    }

    /// <summary>Half width of things whose width doesn't depend on their picture; 0 for others.</summary>
    public static float FixedHalf(Entity e) => e switch
    {
        Rock => Rock.HALF,
        OreNode => OreNode.HALF,
        IronPile => IronPile.HALF,
        Wreck wreck => Wreck.HalfFor(wreck.Job),
        Cocoon => COCOON_HALF,
        Satellite => Satellite.HALF,
        TurretOrb => ORB_HALF,
        AcidPlant => AcidPlant.HALF,
        Weed => Weed.HALF,
        SandOracle => ORACLE_HALF,
        Den den => den.Wide, // Its picture has an empty margin.
        _ => 0,
    };

    /// <summary>
    /// Ends of the ground of a workshop for the rocket, relative to its X; null for other things, such as the base's Factory.
    /// </summary>
    static (float lo, float hi)? FactoryFootOf(Entity e) => e is Hive or Centrifuge or Smelter ? FactoryFoot(e) : null;

    /// <summary>Whether a thing at x would stay in clear view. NaN for top means the usual height of its kind.</summary>
    public bool Readable(string kind, float x, float half, float top)
    {
        var passport = Layout.Find(kind);
        if (float.IsNaN(top)) top = passport?.Height ?? PLAIN_TOP;
        return Seen(Layout.WindowOf(passport?.Title ?? kind, x - half, x + half, top));
    }

    /// <summary>Whether a thing that stands already is in clear view.</summary>
    public bool WindowClear(Entity e, out float top)
    {
        top = float.NaN;
        return Layout.Find(e.GetType()) is not { } passport || Seen(EntityWindow(e, passport, out top));
    }

    readonly List<Layout.Bulk> seenBulks = [];

    /// <summary>Whether no house stands behind an area, and no landmark but those that the thing may stand in front of.</summary>
    bool Seen(Layout.Window window)
    {
        foreach (var house in w.Backdrops)
            if (house.Lives() && house.Bulk is { } bulk && bulk.Meets(window) && bulk.Hides(window)) return false;
        seenBulks.Clear();
        w.AddLandmarks(seenBulks);
        foreach (var bulk in seenBulks)
            if (bulk.Meets(window) && !bulk.Allows(window) && bulk.Hides(window)) return false;
        return true;
    }
}
