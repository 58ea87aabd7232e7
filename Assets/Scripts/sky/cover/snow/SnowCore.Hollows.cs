namespace Tarnwel;

// Snow may get deeper than many things are tall. It lies in hollows around those that a player looks for: the tree, deposits,
// wrecks, finds, loose iron, lost planks, beacons, walls, the rocket's workshops and lift, and the titan's shaft. Whoever walks
// wades through it and leaves a trench.
public partial class SnowCore
{
    /// <summary>Height in pixels below which a thing lies in a hollow. A wall always does: its site is low.</summary>
    const float LOW = 70;

    /// <summary>
    /// Maximum pixels of snow at the foot of a wall, a chunk of iron or a satellite, whose panel is low. Other things bear the
    /// depth with which a party begins.
    /// </summary>
    const float SHALLOW = 5;

    /// <summary>Maximum pixels of snow in which robots, creatures and animals wade.</summary>
    const float WADE = 18;

    /// <summary>
    /// WADE_LORD: maximum pixels of snow around a warlord, whose eye is near the ground. LORD_HALF: half the width of his legs.
    /// </summary>
    const float WADE_LORD = 5, LORD_HALF = 30;

    /// <summary>Radius of a hollow's sides: they are flat at the thing's foot, and steeper further out.</summary>
    const float HOLLOW_BEND = 50;

    /// <summary>Seconds between two searches for what stands or walks in the snow.</summary>
    const float SEARCH_EVERY = 2;

    readonly List<Entity> things = [];

    /// <summary>Seconds since the last search.</summary>
    float searched = float.PositiveInfinity;

    /// <summary>Whether a thing stays where it is and would be buried.</summary>
    static bool Hollowed(Entity e) => e switch
    {
        Wall wall => wall.IsActive,
        OreShard chunk => chunk.Pos.Y <= 0,
        TurretOrb orb => !orb.Airborne,
        Den or DuneTrap or AcidPlant or Cocoon or RocketWorkshop or LostPlanks => true,
        _ => Wintry(e) && e.Spr.IsOn() && e.Spr.Bounds.Top is > 0 and < LOW,
    };

    /// <summary>Keeps the hollows near the views free. What is heaped beside them slides after.</summary>
    void Hollows(float dt)
    {
        if ((searched += dt) >= SEARCH_EVERY)
        {
            searched = 0;
            things.Clear();
            world.MainStage.GetAll(things);
        }
        foreach (var thing in things)
        {
            if (!thing.IsOn() || !Close(thing.X)) continue;
            if (thing is Robot or Enemy or Grazer) Wade(thing, WADE, thing is Enemy creature ? creature.Width / 2 : 0);
            else if (thing is Warlord) Wade(thing, WADE_LORD, LORD_HALF);
            else if (Hollowed(thing)) Hollow(Bed(thing));
        }
        foreach (var beacon in Beacon.All)
            if (beacon.Ground is { } ground && Close(ground.Left)) Hollow((ground.Left, ground.Right, Foot: 0));

        // The rocket's lift presses the snow down as it comes to the ground: else snow would hide it and its lights.
        if (RocketDock.LiftBed is { } lift && Close(lift.Left)) Hollow(lift);

        // The pit and the tracks of the titan's shaft lie in the ground: under snow they would be a black plank below it.
        if (TitanShaft.I.Alive()?.Hatch is { } hatch && Close(hatch.X))
            Hollow((hatch.X - hatch.TrackEnd, hatch.X + hatch.TrackEnd, Foot: 0));
    }

    /// <summary>Lowers the snow around a walker who is in it to this many pixels.</summary>
    void Wade(Entity walker, float most, float halfWidth)
    {
        if (walker.Pos.Y > Top(walker.X)) return;
        float half = Math.Max(SMALL_HALF, halfWidth);
        int first = Col(walker.X - half), last = Col(walker.X + half);
        if (Top(walker.X) > most) Touch(first, last);
        for (int c = first; c <= last; c++) Lower(c, most);
    }

    /// <summary>Keeps the snow between two places at most "foot" pixels deep, and slopes it down to them.</summary>
    void Hollow((float Left, float Right, float Foot) bed)
    {
        var (left, right, foot) = bed;
        int first = Col(left), last = Col(right);
        for (int c = first; c <= last; c++) Lower(c, foot);
        for (int away = 1, side = (int)Maths.Sqrt(2 * HOLLOW_BEND * settings.Max); away < side; away++)
        {
            float most = foot + away * away / (2 * HOLLOW_BEND);
            Lower(first - away, most);
            Lower(last + away, most);
        }
    }

    /// <summary>Returns world x of a thing's ends, and how deep the snow may lie between them.</summary>
    static (float Left, float Right, float Foot) Bed(Entity thing)
    {
        float usual = Math.Max(SHALLOW, Cfg.start);
        if (thing is RocketWorkshop shop)
        {
            var (left, right) = World.FactoryFoot(shop);
            return (shop.X + left, shop.X + right, Math.Min(usual, shop.LowestPriceY));
        }
        if (thing is LostPlanks row) return (row.X - row.HalfWidth, row.X + row.HalfWidth, usual);
        if (thing is Wall) return (thing.X - Wall.HALF_W, thing.X + Wall.HALF_W, SHALLOW);
        var drawn = thing.Spr.Bounds;
        return (drawn.X, drawn.Right, thing is OreShard or Satellite ? SHALLOW : usual);
    }

    void Lower(int column, float most)
    {
        if (column >= 1 && column <= Last) h[column] = Math.Min(h[column], most);
    }
}
