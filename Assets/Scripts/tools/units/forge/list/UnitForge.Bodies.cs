using static Tarnwel.SettingsMenu;

namespace Tarnwel;

// A unit's bodies stand in a list beside its row while the pointer rests there.
public sealed partial class UnitForge
{
    /// <summary>Margin of the list beside the row, its least width, and its distance from the mark behind the unit's name.</summary>
    const float SUB_PAD = 4, SUB_MIN_W = 110, SUB_AFTER = 2;

    /// <summary>Room beside a name for the button that spawns the unit with this body, and for everything else.</summary>
    const float SPAWN_ROOM = 32, SUB_ROOM = 34;

    /// <summary>Seconds for which the pointer may cross other rows on its way to the open list.</summary>
    const double SUB_GRACE = 0.35;

    sealed class BodyList
    {
        public UiObject Panel;
        public UiObject[] Rows, Dots, Spawns;
        public Label[] Names;
    }

    /// <summary>The row whose bodies are shown; −1 for none.</summary>
    int subOwner = -1;

    /// <summary>Where the pointer was last on the row whose bodies are shown.</summary>
    Vector2 subFrom;

    /// <summary>Real time since which the pointer has been on its way to the open list; −1 if it isn't.</summary>
    double subWait = -1;

    BodyList OpenBodies => subOwner >= 0 ? listRows[subOwner].Bodies : null;

    BodyList AddBodies(int kit, UnitFit.Axis body)
    {
        bool spawns = UnitFit.Kits[kit].Spawn != null;
        int count = body.Count;
        var list = new BodyList
        {
            Panel = Panel(host, "sub", PANEL2),
            Rows = new UiObject[count], Dots = new UiObject[count], Names = new Label[count],
            Spawns = spawns ? new UiObject[count] : null,
        };
        list.Panel.Add<Outline>().Color = LINE;
        for (int i = 0; i < count; i++)
        {
            int part = i;
            (list.Rows[i], list.Dots[i]) = EntryRow(list.Panel, SUB_PAD, 0, 0, () => ChooseBody(kit, part));
            list.Names[i] = PlainText(list.Rows[i], body.Names[i], 11, PartInk(body, i, chosen: false), TextAlign.Left);
            if (!spawns) continue;
            list.Spawns[i] = Put(MiniSpawn(list.Rows[i], n => SpawnBody(kit, part, n)), RIGHT, -3, 0, MINI_W, MINI_H);
            list.Spawns[i].Active = false;
        }
        float taken = SUB_ROOM + (spawns ? SPAWN_ROOM : 0);
        float width = Math.Max(SUB_MIN_W, MathF.Ceiling(list.Names.Max(static name => name.PreferredWidth)) + taken);
        for (int i = 0; i < count; i++)
        {
            Put(list.Rows[i], TOP_LEFT, SUB_PAD, -SUB_PAD - LIST_ROW * i, width - 2 * SUB_PAD, LIST_ROW);
            Put(list.Names[i], LEFT, NAME_X, 0, width - taken, LIST_ROW);
        }
        Put(list.Panel, TOP_LEFT, 0, 0, width, count * LIST_ROW + 2 * SUB_PAD);
        list.Panel.Active = false;
        return list;
    }

    /// <summary>Bodies that do different work are written in the colours of their work.</summary>
    static Color PartInk(UnitFit.Axis axis, int part, bool chosen)
    {
        int place = axis.Slots?.IndexOf(part) ?? -1;
        return place >= 0 && place < axis.Tints?.Count ? axis.Tints[place] : chosen ? ACCENT : TEXT;
    }

    void CloseSub()
    {
        if (OpenBodies is { } open) open.Panel.Active = false;
        (subOwner, subWait) = (-1, -1);
    }

    void OpenSub(int row, Vector2 at)
    {
        CloseSub();
        (subOwner, subFrom) = (row, at);
        if (OpenBodies is not { } bodies) return;
        var axis = UnitFit.Kits[row].Body;
        int current = row == kitIndex ? Math.Clamp(axis.Index, 0, axis.Count - 1) : -1;
        for (int i = 0; i < bodies.Names.Length; i++)
        {
            bodies.Names[i].Color = PartInk(axis, i, i == current);
            bodies.Dots[i].Active = i == current;
        }
        bodies.Panel.Active = true;
        PlaceSub(bodies.Panel);
    }

    /// <summary>
    /// Places a list of bodies level with the unit's row, or higher where it would end below the page. It hides while that row is
    /// scrolled out of view.
    /// </summary>
    void PlaceSub(UiObject sub)
    {
        var row = listRows[subOwner];
        Span<Vector2> corners = stackalloc Vector2[4];
        row.Box.Corners(corners);
        sub.Active = Over(listView, (corners[0] + corners[1]) / 2);
        if (!sub.Active) return;
        float top = host.ToLocal(corners[1]).Y - host.Rect.Top + SUB_PAD, lowest = sub.Rect.H - host.Rect.H;
        sub.Place = new(Snap(LIST_X + SUB_PAD + row.MoreX + MORE_W + SUB_AFTER), Snap(Math.Max(top, lowest)));
    }

    /// <summary>Shows the bodies of the unit under the pointer, also while the pointer moves over to them.</summary>
    void Hover()
    {
        if (!listOpen || listRows == null) return;
        // The room for the list depends on the window's size, and so do the width of a name and the place of the mark behind it.
        if (!Maths.Near(listPanel.Size.Y, ListShown)) Stretch();
        foreach (var row in listRows)
            if (row.More.Lives()) row.More.Box.Place = new(row.MoreX, 0);

        var at = Pointer;
        var open = OpenBodies;
        if (open != null) PlaceSub(open.Panel);
        bool shown = open is { Panel.Active: true };
        if (shown)
        {
            for (int i = 0; i < open.Spawns?.Length; i++) open.Spawns[i].Active = Over(open.Rows[i], at);
            if (Over(open.Panel, at))
            {
                subWait = -1;
                return;
            }
        }
        int under = RowAt(at);
        if (under < 0) return;
        if (under == subOwner) (subFrom, subWait) = (at, -1);
        else if (!shown || !Toward(open.Panel, at) || !OnItsWay()) OpenSub(under, at);
    }

    /// <summary>Whether the pointer still has time to reach the open list. The first call starts the clock.</summary>
    bool OnItsWay()
    {
        if (subWait < 0) subWait = Time.RealNow;
        return Time.RealNow - subWait < SUB_GRACE;
    }

    /// <summary>
    /// Whether the pointer heads for the open list: it is in the triangle between where it left the row and the list's near side.
    /// </summary>
    bool Toward(UiObject sub, Vector2 at)
    {
        if (at.X <= subFrom.X) return false;
        Span<Vector2> corners = stackalloc Vector2[4];
        sub.Corners(corners);
        Vector2 top = corners[1], bottom = corners[0];
        float a = Contour.SideOf(subFrom, top, at), b = Contour.SideOf(top, bottom, at), c = Contour.SideOf(bottom, subFrom, at);
        return Math.Min(a, Math.Min(b, c)) >= 0 || Math.Max(a, Math.Max(b, c)) <= 0;
    }
}
