using static Tarnwel.SettingsMenu;

namespace Tarnwel;

// Overlays that light up a kind of things, wherever the planner has put them.
public sealed partial class LayoutScreen
{
    /// <param name="Spots">Returns where the things stand. Only called for a new world, so they aren't followed.</param>
    /// <param name="Paint">Returns named areas that are drawn instead, for an overlay that shows more than places.</param>
    sealed record Glow(string Glyph, string Tip, Color Color, Func<World, IEnumerable<Rect>> Spots,
        Func<World, IEnumerable<(Rect Area, Color Color, string Title)>> Paint = null);

    /// <summary>Rows of the table below that other files ask for, and its length.</summary>
    const int GLOW_WALLS = 2, GLOW_CAVES = 3, GLOW_COUNT = 8;
    const float GLOW_ALPHA = 0.6f;

    /// <summary>Half the width in pixels of the mark on a place where a turret stops.</summary>
    const float STOP_HALF = 28;

    static readonly Glow[] GLOWS =
    [
        new("\uE5C6", "Залежи железа",                 new(1, 0.55f, 0.12f),    static w => Heaps(w.OreNodes, half: 14)),
        new("\uE242", "Кучи кристалла",                new(0.3f, 0.95f, 1),     static w => Heaps(w.Rocks, half: 22)),
        new("\uE581", "Стены",                         new(1, 0.86f, 0.2f),     static w => Heaps(w.Walls, half: 12)),
        new("\uE441", "Коконы и чужие фоны у пещер",   new(0.8f, 0.35f, 1),     Blight),
        new("\uE180", "Шар и стоянки турели",          new(0.55f, 1, 0.25f),    OrbAndStops),
        new("\uE23A", "Штучные фоны",                  new(1, 0.4f, 0.75f),     static w => PropSpots(w, zone: null)),
        new("\uE30B", "Обломки и лаборатории турели",  new(0.95f, 0.95f, 1),    WrecksAndLabs),
        new("\uE537", "Инспектор разметчика",          new(0.35f, 1, 0.45f),    Spots: null, CrystalRoomMap),
    ];

    /// <summary>Draws all overlays into one of the screen's pictures of the world.</summary>
    /// <param name="host">Index of the picture in "hosts".</param>
    void BuildGlows(int host)
    {
        for (int i = 0; i < GLOWS.Length; i++)
        {
            var (glow, marks) = (GLOWS[i], NewMarks(hosts[host], "glow", i));
            if (glow.Paint != null)
            {
                int labels = 0;
                foreach (var (stretch, color, title) in glow.Paint(world))
                {
                    Add(marks, stretch, Mark.Fill, color);
                    Add(marks, stretch, Mark.Border, Color.Black);
                    if (host == LENS) AddLabel(marks, stretch, title, dropIndex: labels++ % 2);
                }
                continue;
            }
            foreach (var spot in glow.Spots(world))
            {
                Add(marks, spot, Mark.Fill, glow.Color.WithAlpha(GLOW_ALPHA));
                Add(marks, spot, Mark.Tick, glow.Color);
            }
        }
    }

    /// <summary>Returns the places of things, each twice "half" pixels wide.</summary>
    static IEnumerable<Rect> Heaps<T>(List<T> things, float half) where T : Entity
    {
        float height = Layout.Find(typeof(T)).Height;
        return things.Where(static thing => thing.Lives()).Select(thing => new Rect(thing.X - half, 0, 2 * half, height));
    }

    /// <summary>Returns the cocoons, and the props that belong to caves.</summary>
    static IEnumerable<Rect> Blight(World w) => Heaps(w.Cocoons, half: 14).Concat(PropSpots(w, World.CAVE_ZONE));

    /// <summary>Bounds of the props of a zone; of all props if zone is null.</summary>
    static IEnumerable<Rect> PropSpots(World w, string zone) =>
        Drawn(w.Props.Where(prop => prop.Lives() && (zone == null || PropKit.Find(prop.Kind).Zone == zone)));

    static IEnumerable<Rect> OrbAndStops(World w)
    {
        float height = Layout.Find(nameof(TurretOrb)).Height;
        foreach (var orb in w.Orbs)
            if (orb.Lives() && orb.Afield) yield return new(orb.X - TurretOrb.HALF, 0, 2 * TurretOrb.HALF, height);
        foreach (float x in w.TurretStops()) yield return new(x - STOP_HALF, 0, 2 * STOP_HALF, Layout.TurretStop.Height);
    }

    static IEnumerable<Rect> WrecksAndLabs(World w) =>
        Heaps(w.Wrecks, half: 22).Concat(Drawn(w.Labs.Where(static lab => lab.Lives())));

    /// <summary>Bounds of what can be seen of things above the ground.</summary>
    static IEnumerable<Rect> Drawn(IEnumerable<Component> things)
    {
        foreach (var thing in things)
        {
            float left = float.PositiveInfinity, right = float.NegativeInfinity, top = 0;
            foreach (var part in thing.Object.GetAll<SpriteRenderer>())
                if (part.Enabled && part.Sprite.Lives() && part.Bounds is { Top: > 0 } box)
                    (left, right, top) = (Math.Min(left, box.X), Math.Max(right, box.Right), Math.Max(top, box.Top));
            if (right > left) yield return new(left, 0, right - left, top);
        }
    }
}
