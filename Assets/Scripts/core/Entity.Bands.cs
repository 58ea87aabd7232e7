namespace Tarnwel;

// A band is sixteen sorting orders in a row. An entity has one, so that its parts don't mix with a neighbour's.
public partial class Entity
{
    /// <summary>Number of sorting orders that an entity owns.</summary>
    public const int BAND = 16;
    // Where an entity's parts lie within its own orders.
    public const int L_GLOW = 0; // Behind it.
    public const int L_MAIN = 4; // Its main picture.
    public const int L_GEAR = 8; // What it carries, and most of what glows or flies around it.
    public const int L_LIGHT = 9; // The shine of its lamps, on the gear.
    public const int L_OVER = 10; // What is brighter still: the lamps themselves, sparks, beams.

    // The first order of each kind of entity, from the back to the front.
    public const int BAND_HIDDEN = 16; // The hero of a lone player while the factory screen is open.
    public const int BAND_SIGN = 32; // The signs at caves.
    public const int BAND_CAVE = 64;
    public const int BAND_RIFT = 192; // The eye in the rock at the end of the wastes.
    public const int BAND_SALT = 208; // The den of the desert's boss.
    public const int BAND_PROP = 320; // Dens, laboratories, mirrors, splats and the like. Scenery has Prop.ORDER.
    public const int BAND_BUILDING = 1600;
    public const int BAND_ORE = 2000; // Weeds on the lawn. Ore itself is in BAND_FRONT.
    public const int BAND_BEAST = 2560; // Only tall parts of things in BAND_FRONT: see BandBehind. Animals are in BAND_FRONT.
    public const int BAND_FALLEN = 3184; // Broken workers, in front of what they worked on. All share this one band.
    public const int BAND_TITAN = 3200;
    public const int BAND_ROBOT = 3264;
    public const int BAND_HERO2 = 4784; // The second player's hero.
    public const int BAND_HERO = 4800;
    public const int BAND_DECOR = 4816; // Low plants and stones, in front of the walkers' feet.
    public const int BAND_FRONT = 4832; // In front of heroes and robots: ore, wrecks, annexes, animals and the like.
    public const int BAND_SPOT = 5072; // Beacon and mast of a buried laboratory, planks that lie about, masts of mirrors.
    public const int BAND_PET = 5088;
    public const int BAND_LYING = 5104; // A hero who lies broken.
    public const int BAND_ENEMY = 5120;

    // Number of bands that a group has before its entities have to share them: no more than fit before the next group.
    public const int BUILDING_SLOTS = 100; // The later ones lie among the bands of weeds and beasts.
    public const int ENEMY_SLOTS = 120;
    public const int ORE_SLOTS = 34;
    public const int ROBOT_SLOTS = 95;
    public const int FRONT_SLOTS = 15;

    // Orders of things that own no band.
    public const int ORDER_FOREST = 1;
    public const int ORDER_FENCE = 2;
    public const int ORDER_UNDERGROUND = 7050;
    public const int ORDER_APRON = 7080; // Low mounds of ground in front of a place.
    public const int ORDER_FOREGROUND = 7100;
    public const int ORDER_WATER_PLANT = 7150;
    public const int ORDER_DECOR_FRONT = 7200;
    public const int ORDER_SHOT = 7520;
    public const int ORDER_OVERLAY = 7600; // Glows, sparks and signs in front of the world's things.
    public const int ORDER_TOOL = 8300; // Marks of the developer's tools.

    /// <summary>Number of bands that each group has handed out so far.</summary>
    [Party] static readonly Dictionary<int, int> bandNext = [];

    /// <summary>The lowest of this entity's sixteen orders.</summary>
    public int Band { get; private set; }

    /// <summary>True for things in BAND_FRONT. Grass leaves room for them.</summary>
    public bool IsFront => Band is >= BAND_FRONT and < BAND_PET;

    /// <summary>Another name for IsFront.</summary>
    public bool OnFrontBand => IsFront;

    /// <summary>
    /// Where the tall parts of a thing in front are drawn: behind all who walk, so that one sees their legs, and in front of the
    /// buildings.
    /// </summary>
    protected int BandBehind => Band - BAND_FRONT + BAND_BEAST;

    /// <summary>Gives the thing a band and moves its main sprite there. An override must move all other layers.</summary>
    public virtual void SetBand(int band)
    {
        Band = band;
        NoteFront();
        if (spr.Lives()) spr.Order = band + L_MAIN;
    }

    /// <summary>
    /// Takes a group's next band. Sprites that exist already keep their orders. Bands are given out again once all slots are
    /// taken.
    /// </summary>
    public void TakeBand(int group, int slots)
    {
        bandNext.TryGetValue(group, out int n);
        bandNext[group] = n + 1;
        Band = group + n % slots * BAND;
        NoteFront();
    }

    /// <summary>Like TakeBand, but takes all of the thing's sprites along.</summary>
    public void MoveBand(int group, int slots)
    {
        int old = Band;
        TakeBand(group, slots);
        Shift(old);
    }

    /// <summary>Gives the thing a band and takes all of its sprites along.</summary>
    public void MoveBandTo(int band)
    {
        int old = Band;
        Band = band;
        Shift(old);
        NoteFront();
    }

    void Shift(int old)
    {
        if (Band == old) return;
        foreach (var r in Object.GetAll<SpriteRenderer>(inactiveToo: true))
            if (r.Order >= old && r.Order < old + BAND) r.Order += Band - old;
    }

    void NoteFront()
    {
        if (IsFront) MeadowGap.Note(this);
    }
}
