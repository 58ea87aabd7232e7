/*
 * Check gathers every finding in one list, in three passes: windows hidden by bulks, windows whose
 * ground overlaps, and props too near other props or buildings. The verdicts come from Covers,
 * Crowds and BehindBuilding, so a change to those rules changes the report too. Key and Other are
 * indices into the list of windows passed in, and hold only while that list keeps its order.
 */
namespace Tarnwel;

// Checks a finished map. Nothing is moved: what stands wrongly is only reported. A window is the area around a thing that must
// stay in view; a bulk is the silhouette of scenery that could hide it.
public static partial class Layout
{
    /// <summary>
    /// Pairs are matched by exact title, so these strings must equal the titles in Passports.
    /// </summary>
    const string ORE = "залежь железа", CRYSTAL = "жила кристалла", WEED = "заражённый сорняк", STOP = "стоянка турели";

    /// <summary>Things that may share their ground, by the titles of their passports.</summary>
    static readonly (string, string)[] TOGETHER =
    [
        ("конвейер", "завод"), ("турель", STOP), ("пристройка", "главная база"), ("пристройка", "завод"),
        ("лаборатория", "деталь турели"), (WEED, "турель"), (WEED, STOP), (ORE, ORE), (ORE, CRYSTAL), (CRYSTAL, CRYSTAL),
    ];

    /// <summary>
    /// The order of a pair doesn't matter. Equal titles need a pair of their own: ore may overlap
    /// ore, but two turrets may not overlap.
    /// </summary>
    static bool Allowed(string a, string b) => TOGETHER.Contains((a, b)) || TOGETHER.Contains((b, a));

    /// <summary>Finds everything that is wrong with how things stand.</summary>
    public static List<Trouble> Check(List<Window> windows, List<Bulk> bulks)
    {
        var troubles = new List<Trouble>();
        for (int i = 0; i < windows.Count; i++)
        {
            // Several bulks with the same title that hide one window give a single trouble.
            var hiding = bulks.FindAll(bulk => Covers(bulk, windows[i])).Select(static bulk => bulk.Title).Distinct();
            foreach (string title in hiding)
                troubles.Add(new()
                {
                    What = windows[i].Title, With = "позади " + title, Key = i, Other = -1,
                    Lo = windows[i].Lo, Hi = windows[i].Hi, Top = windows[i].Top,
                });
        }
        for (int i = 0; i < windows.Count; i++)
            for (int j = i + 1; j < windows.Count; j++)
            {
                var (a, b) = (windows[i], windows[j]);
                // This compares the ground itself, not the wider window, and loose things count
                // too. Spans 0–50 and 50–90 only touch, so they pass.
                if (a.SpanHi <= b.SpanLo || b.SpanHi <= a.SpanLo || Allowed(a.Title, b.Title)) continue;
                troubles.Add(new()
                {
                    What = a.Title, With = "налегает " + b.Title, Key = i, Other = j,
                    Lo = Math.Min(a.Lo, b.Lo), Hi = Math.Max(a.Hi, b.Hi), Top = Math.Max(a.Top, b.Top),
                });
            }
        CheckProps(windows, bulks, troubles);
        return troubles;
    }

    static void CheckProps(List<Window> windows, List<Bulk> bulks, List<Trouble> troubles)
    {
        for (int i = 0; i < bulks.Count; i++)
            for (int j = i + 1; j < bulks.Count; j++)
            {
                var (a, b) = (bulks[i], bulks[j]);
                if (!Crowds(a, b)) continue;
                // Crowds holds only if at least one of the two is a prop, so b is one whenever a
                // isn't.
                var (prop, other) = a.Prop ? (a, b) : (b, a);
                Tell(prop, other.Prop, other.Title, Apart(a.Lo, a.Hi, b.Lo, b.Hi), key: -1);
            }
        for (int i = 0; i < windows.Count; i++)
        {
            var window = windows[i];
            // Props that cover the window are skipped, since Check has already reported them as
            // hiding it.
            foreach (var bulk in bulks)
                if (BehindBuilding(bulk, window) && !Covers(bulk, window))
                    Tell(bulk, besideProp: false, window.Title, Apart(bulk.Lo, bulk.Hi, window.SpanLo, window.SpanHi), i);
        }

        void Tell(Bulk prop, bool besideProp, string title, float apart, int key) => troubles.Add(new()
        {
            What = $"штучный фон «{prop.Title}»", With = besideProp ? BesideProp(title, apart) : BesideBuilding(title, apart),
            Key = key, Other = -1, Lo = prop.Lo, Hi = prop.Hi, Top = prop.Top,
        });
    }

    /// <summary>
    /// A negative gap is an overlap: spans 0–100 and 90–150 give −10, told as 10 pixels shared.
    /// </summary>
    static string BesideProp(string title, float apart) => apart < 0
        ? $"налегает на штучный фон «{title}» на {Maths.RoundInt(-apart)} пикс"
        : $"вплотную к штучному фону «{title}»: {Maths.RoundInt(apart)} пикс при зазоре {Maths.RoundInt(PropGap)}";

    static string BesideBuilding(string title, float apart) => apart < 0
        ? $"за зданием «{title}» на {Maths.RoundInt(-apart)} пикс"
        : $"вплотную к зданию «{title}»: {Maths.RoundInt(apart)} пикс при зазоре {Maths.RoundInt(PropGap)}";
}
