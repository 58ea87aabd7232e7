namespace Tarnwel;

// Snow and pollen may get deeper than many things are tall. So the things that a player looks for lie in hollows: deposits,
// wrecks, dens, caves, walls, turrets, beacons, gates and doors, outposts, the rocket's workshops and lift, the titan's shaft, and
// others.
public partial class GroundCover
{
    /// <summary>
    /// Height in pixels below which a thing that takes on a cap of snow lies in a hollow, if Hollowed has no other rule for it.
    /// </summary>
    const float LOW = 70;

    /// <summary>
    /// Maximum depth in pixels at the foot of a wall, a chunk of iron, a satellite, a robot's wreck, an annex, the tree's plinth or a
    /// mirror's box, whose dots of energy or dial are near the ground. Other things bear <see cref="BorneDepth"/>.
    /// </summary>
    protected const float SHALLOW = 5;

    /// <summary>Radius of a hollow's sides: they are flat at the thing's foot, and steeper further out.</summary>
    const float HOLLOW_BEND = 50;

    /// <summary>Seconds between two searches for what stands or walks in the cover.</summary>
    const float SEARCH_EVERY = 2;

    /// <summary>Maximum height of the cover in which walkers, robots, creatures and animals wade.</summary>
    const float WADE = 18;

    /// <summary>Half the width of a walker's picture: a drift that hides its ends would soon hide its eye, too.</summary>
    const float WALKER_SEEN = 24;

    /// <summary>
    /// WADE_LOW: maximum height of the cover around a warlord, whose eye is near the ground, around the wheels of a turret on its
    /// way, around the wreck of a walker or a gunner, a pilot on foot, a pet, a small creature, and any creature that a portal has
    /// made of a player. LORD_HALF: half the width of the warlord's legs.
    /// </summary>
    const float WADE_LOW = 5, LORD_HALF = 30;

    readonly List<Entity> things = [];

    /// <summary>Seconds since the last search.</summary>
    float sinceSearch = float.PositiveInfinity;

    /// <summary>Maximum depth in pixels at the foot of most things that lie in a hollow.</summary>
    protected virtual float BorneDepth => settings.UsualDepth;

    /// <summary>Whether a thing stays where it is and would be buried.</summary>
    static bool Hollowed(Entity e) => e switch
    {
        Wall wall => wall.IsActive,
        OreShard chunk => chunk.Pos.Y <= 0,
        TurretOrb orb => !orb.Airborne,
        Wreck { Flying: true } => false,
        Cave cave => cave.Standing,
        Turret or Den or DuneTrap or AcidPlant or Cocoon or Oasis => true,
        ChargeStation or RocketWorkshop or LostPlanks or GlassMirror or DayBoard => true,
        Hq or Factory or PetLab => true,
        Outpost outpost => outpost.Built,
        _ => SnowCore.Wintry(e) && e.Spr.IsOn() && e.Spr.Bounds.Top is > 0 and < LOW,
    };

    /// <summary>Lets a thing that walks wade through the cover and leave a trench. Returns false if it doesn't.</summary>
    bool TryWade(Entity thing)
    {
        if (thing is Robot or Grazer) Wade(thing, WADE, halfWidth: 0);
        // Creatures that are lower than WADE would come to the base unseen.
        else if (thing is Enemy creature) Wade(thing, 2 * creature.AimHeight < WADE ? WADE_LOW : WADE, creature.Width / 2);
        else if (thing is Warlord) Wade(thing, WADE_LOW, LORD_HALF);
        // Snow carries a broken gunner and a pet on its feet, but pollen would cover the dots of the
        // gunner's price and most of the pet.
        else if (thing is Crawler or Pet { InRoom: false, Stand.Y: < WADE_LOW } && this is MonsterPollen)
            Wade(thing, WADE_LOW, thing.Spr.Bounds.W / 2);
        else if (thing is Turret { OnWheels: > 0 and var wheels })
            Wade(thing, Maths.Lerp(settings.Max, WADE_LOW, Ease.OutCubic(wheels)), Turret.TANK_NOSE);
        else return false;
        return true;
    }

    /// <summary>Whether a player's walker, or its wreck, is on the ground of the world, with its pilot or without him.</summary>
    static bool StandsInCover(Seat seat) =>
        seat.Hero.IsOn() && seat.Hero is { Aboard: false, Status: not Protagonist.Life.Dead } && !RocketDock.Carries(seat.Index) &&
        World.WalkerInWorld(seat.Index);

    /// <summary>Lowers the cover's surface around a thing that stands in it to "most" pixels above the ground.</summary>
    void Wade(Entity thing, float most, float halfWidth)
    {
        if (thing.Pos.Y > Top(thing.X)) return;
        float half = Math.Max(SMALL_HALF, halfWidth);
        int first = Col(thing.X - half), last = Col(thing.X + half);
        if (Top(thing.X) > most) Disturb(first, last);
        for (int c = first; c <= last; c++) Lower(c, Room(c, most));
    }

    /// <summary>Keeps the hollows near the views free. Cover that is heaped beside them slides down into them later.</summary>
    protected void KeepHollowsFree(float dt)
    {
        if ((sinceSearch += dt) >= SEARCH_EVERY)
        {
            sinceSearch = 0;
            things.Clear();
            world.MainStage.GetAll(things);
        }
        foreach (var thing in things)
            if (thing.IsOn() && IsAwake(thing.X) && !TryWade(thing) && Hollowed(thing)) Hollow(Bed(thing));
        foreach (var seat in Seat.All)
        {
            // Without a trench, a player wouldn't see which small creature he is after a portal.
            if (OutpostTrip.Of(seat.Index)?.Puppet is { } creature)
            {
                if (IsAwake(creature.X)) Wade(seat.Hero, WADE_LOW, creature.HalfWidth);
            }
            // A walker that waits would be buried within a minute of blizzard, and a wreck lies in the snow from the start.
            else if (StandsInCover(seat) && IsAwake(seat.Hero.X))
                Wade(seat.Hero, seat.Hero.IsWhole ? WADE : WADE_LOW, WALKER_SEEN);

            // Snow carries a pilot on foot, but pollen would cover his visor.
            if (this is MonsterPollen && Astronaut.Of(seat.Index) is { IsActive: true } pilot && pilot.IsOn() &&
                World.InWorld(seat.Index) && IsAwake(pilot.X))
                Wade(pilot, WADE_LOW, pilot.Picture.Bounds.W / 2);
        }
        foreach (var door in Secrets.Doors)
            if (IsAwake(door.DoorX0)) Hollow((door.DoorX0, door.DoorX1, BorneDepth));
        foreach (var beacon in Beacon.All)
            if (beacon.Ground is { } ground && IsAwake(ground.Left)) Hollow((ground.Left, ground.Right, Foot: 0));

        // The rocket's lift presses the cover down as it comes to the ground: else its lights would be hidden.
        if (RocketDock.LiftBed is { } lift && IsAwake(lift.Left)) Hollow(lift);

        // The pit and the tracks of the titan's shaft lie in the ground: with snow on them, they would be a black plank below it.
        if (TitanShaft.I.Alive()?.Hatch is { } hatch && IsAwake(hatch.X))
            Hollow((hatch.X - hatch.TrackEnd, hatch.X + hatch.TrackEnd, Foot: 0));
    }

    /// <summary>
    /// Keeps the cover's surface between two places at most "foot" pixels above the ground, and slopes it down to them. Pollen that
    /// lies on snow has only the room there that the snow leaves.
    /// </summary>
    void Hollow((float Left, float Right, float Foot) bed)
    {
        var (left, right, foot) = bed;
        int first = Col(left), last = Col(right);
        for (int c = first; c <= last; c++) Lower(c, Room(c, foot));
        float before = Room(first, foot), behind = Room(last, foot);
        for (int away = 1, side = (int)Maths.Sqrt(2 * HOLLOW_BEND * settings.Max); away < side; away++)
        {
            float rise = away * away / (2 * HOLLOW_BEND);
            Lower(first - away, before + rise);
            Lower(last + away, behind + rise);
        }
    }

    /// <summary>Depth that a column may have if its surface is to stay below this height.</summary>
    float Room(int column, float most) => Math.Max(0, most - HeightUnder(column));

    /// <summary>Returns world x of a thing's ends, and how deep the cover may lie between them.</summary>
    (float Left, float Right, float Foot) Bed(Entity thing)
    {
        if (thing is RocketWorkshop shop)
        {
            var (left, right) = World.FactoryFoot(shop);
            return (shop.X + left, shop.X + right, Math.Min(BorneDepth, shop.LowestPriceY));
        }
        // Of these large buildings only the gate must stay free.
        if (thing is Hq) return (thing.X - Hq.GATE_HALF, thing.X + Hq.GATE_HALF, BorneDepth);
        if (thing is Factory) return (thing.X - Factory.GATE_HALF, thing.X + Factory.GATE_HALF, BorneDepth);
        if (thing is PetLab lab) return (lab.Gate.X, lab.Gate.Right, BorneDepth);
        if (thing is LostPlanks row) return (row.X - row.HalfWidth, row.X + row.HalfWidth, BorneDepth);
        // Neither snow nor pollen stays on an oasis's pond.
        if (thing is Oasis spring) return (spring.X - spring.HalfW, spring.X + spring.HalfW, Foot: 0);
        if (thing is Wall) return (thing.X - Wall.HALF_W, thing.X + Wall.HALF_W, SHALLOW);
        // A turret is drawn from several pictures, so the bounds of one don't tell its width.
        if (thing is Turret) return (thing.X - World.TURRET_HALF, thing.X + World.TURRET_HALF, BorneDepth);
        if (thing is GlassMirror { Foot: { } box }) return (box.X, box.Right, SHALLOW);
        var drawn = thing.Spr.Bounds;
        return (drawn.X, drawn.Right, thing is OreShard or Satellite or Wreck or Annex or Plinth ? SHALLOW : BorneDepth);
    }

    /// <summary>Cuts the cover on a column down to the depth "most" if it is deeper.</summary>
    protected void Lower(int column, float most)
    {
        if (column >= 1 && column <= Last) depths[column] = Math.Min(depths[column], most);
    }
}
