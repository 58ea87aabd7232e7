using static Tarnwel.SettingsMenu;

namespace Tarnwel;

// The planner's inspector: two bands under the ground tell where a vein of crystal may stand, and elsewhere what is in its way.
// The upper band shows obstacles that never move, the lower one those that can.
public sealed partial class LayoutScreen
{
    /// <summary>Title of free ground.</summary>
    const string MAY = "можно";

    /// <summary>Lower edge and height of each band, in pixels of the world.</summary>
    static readonly (float Y, float H)[] BANDS = [(-15, 10), (-22, 6)];

    const int LABEL_SIZE = 8;

    /// <summary>Height of a label, and what it needs beside its text.</summary>
    const float LABEL_H = 12, LABEL_ROOM = 4;

    /// <summary>Pixels below a label's own band at which it hangs if it doesn't fit in: one value, then the other, by turns.</summary>
    static readonly float[] LABEL_DROP = [6, 18];
    static readonly Color LABEL_DARK = new(0.05f, 0.06f, 0.08f), LABEL_LIGHT = new(0.9f, 0.92f, 0.96f),
        STICK = new(0.85f, 0.88f, 0.92f, 0.9f);

    static IEnumerable<(Rect, Color, string)> CrystalRoomMap(World w)
    {
        for (int band = 0; band < BANDS.Length; band++)
            foreach (var (lo, hi, why) in w.CrystalMap(band))
            {
                string title = why == CrystalReasons.FREE ? MAY : why;
                yield return (new(lo, BANDS[band].Y, hi - lo, BANDS[band].H), RoomColor(title), title);
            }
    }

    /// <summary>Returns a title's colour; titles without one get a hue that depends on their letters (an FNV-1a hash).</summary>
    static Color RoomColor(string title)
    {
        if (LayoutRoomData.COLORS.TryGetValue(title, out var known)) return known;
        uint hash = 2166136261;
        foreach (char letter in title) hash = unchecked((hash ^ letter) * 16777619);
        return Maths.FromHsv((hash & 0xFFFF) / 65535f, 0.55f, 0.95f);
    }

    /// <param name="dropIndex">Index in LABEL_DROP, which FitLabel reads from the end of the label's name.</param>
    static void AddLabel(Marks all, Rect world, string text, int dropIndex)
    {
        var label = NewText(all.Root, text, LABEL_DARK, TextAlign.Center);
        (label.Font, label.FontSize, label.Object.Name) = (Fonts.Ui, LABEL_SIZE, "label" + dropIndex);
        Panel(label.Box, "stick", STICK).Get<Image>().CatchesPointer = false;
        all.Items.Add((label.Box, world, Mark.Label));
    }

    /// <summary>Places a label. If it is wider than its stretch of ground, it hangs below on a stick.</summary>
    static void FitLabel(UiObject box, Vector2 min, Vector2 max, float hostWidth)
    {
        var (label, stick) = (box.Get<Label>(), (UiObject)box.Find("stick"));
        float width = label.PreferredWidth + LABEL_ROOM;
        bool within = width <= (max.X - min.X) * hostWidth;
        stick.Active = !within;
        label.Color = within ? LABEL_DARK : LABEL_LIGHT;
        if (within)
        {
            float middle = (min.Y + max.Y) / 2;
            Place(box, new(min.X, middle), new(max.X, middle), new(0, LABEL_H), MIDDLE);
            return;
        }
        float drop = LABEL_DROP[box.Name[^1] - '0'];
        var under = new Vector2((min.X + max.X) / 2, min.Y);
        Place(box, under, under, new(width, LABEL_H), TOP);
        box.Place = new(0, -drop);
        At(stick, TOP, new(0.5f, 0), Vector2.Zero, new(1, drop));
    }

    /// <summary>Logs obstacles that have no name or no colour here.</summary>
    void AuditInspector()
    {
        var misses = world.InspectorMisses();
        if (misses.Count > 0)
            Log.Warn("Разметчик: инспектор не знает помеху —" +
                string.Concat(misses.Select(static miss => $" {Maths.RoundInt(miss.lo)}…{Maths.RoundInt(miss.hi)}")));
        string[] plain =
        [
            .. world.CrystalMap(0).Concat(world.CrystalMap(1)).Select(static run => run.why)
                .Where(static why => why != CrystalReasons.FREE && !LayoutRoomData.COLORS.ContainsKey(why))
                .Distinct().Order(StringComparer.Ordinal),
        ];
        if (plain.Length > 0) Log.Warn("Разметчик: инспектор — помехи без своего цвета: " + string.Join(", ", plain));
    }
}
