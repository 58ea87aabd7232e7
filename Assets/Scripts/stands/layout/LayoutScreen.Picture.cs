using static Tarnwel.SettingsMenu;

namespace Tarnwel;

// The picture as two rows, the right half of the world above and the left half below, or close up through a lens. Each of the
// three is a host for pieces of the picture and for the marks on it.
public sealed partial class LayoutScreen
{
    /// <summary>Number of the lens among the hosts.</summary>
    const int LENS = 2;

    /// <summary>The picture's margin, and the height of the bar above it.</summary>
    const float PAD = 10, BAR_H = 100;

    /// <summary>Pixels between the rows, for the numbers of the upper row's ruler.</summary>
    const float RULER_ROOM = 36;

    UiObject area;

    /// <summary>The two rows and then the lens, and the pieces of the picture on each.</summary>
    readonly UiObject[] hosts = new UiObject[3];
    readonly RawImage[][] pieces = new RawImage[3][];

    /// <summary>X to which players can see on the left and on the right.</summary>
    float SeenLo => Math.Max(Frame.X, -World.HalfOf(side: -1) - MapEdge.ViewPast(side: -1));
    float SeenHi => Math.Min(Frame.Right, World.HalfOf(side: 1) + MapEdge.ViewPast(side: 1));

    Rect RowWorld(int row) => row == 0 ? Frame with { X = 0, W = SeenHi } : Frame with { X = SeenLo, W = -SeenLo };
    Rect WorldOf(int host) => host == LENS ? LensWorld() : RowWorld(host);

    void BuildPicture(UiObject root)
    {
        area = new UiObject("area", root);
        Fill(area, Vector2.Zero, Vector2.One, new(PAD, PAD), new(-PAD, -BAR_H));
        for (int i = 0; i < hosts.Length; i++) hosts[i] = Strip(i, i == LENS ? "lens" : "row" + i);
        for (int i = 0; i < LENS; i++)
        {
            int row = i;
            hosts[i].Add<LayoutPad>().Click = (e, local) => OnRowClick(e, row, local);
        }
        hosts[LENS].Stretch();
        hosts[LENS].Active = false;
        var pad = hosts[LENS].Add<LayoutPad>();
        (pad.Down, pad.Click, pad.Scroll) = (_ => glide = 0, OnLensClick, OnLensScroll);
        (pad.Drag, pad.EndDrag) = (OnLensDrag, _ => dragging = false);
    }

    /// <summary>Makes a host, with room on it for all pieces of the picture.</summary>
    UiObject Strip(int host, string name)
    {
        var strip = new UiObject(name, area);
        strip.Add<Image>().Color = CLEAR;
        pieces[host] = new RawImage[Targets.Length];
        for (int i = 0; i < Targets.Length; i++)
        {
            var piece = pieces[host][i] = new UiObject("piece" + i, strip).Add<RawImage>();
            (piece.Texture, piece.CatchesPointer) = (Targets[i], false);
        }
        return strip;
    }

    /// <summary>Lays out the picture and all that is drawn on it for the present view.</summary>
    void Arrange()
    {
        var room = area.Rect.Size;
        hosts[0].Active = hosts[1].Active = !lensOpen;
        hosts[LENS].Active = lensOpen;
        if (lensOpen)
        {
            // In a larger window, or with the settings' least zoom, the lens would otherwise show more than there is.
            (zoom, zoomTo) = (Math.Max(zoom, FitZoom), Math.Max(zoomTo, FitZoom));
            FitHost(LENS);
            return;
        }
        float longer = Math.Max(SeenHi, -SeenLo);
        float gap = Cheats.Ruler ? RULER_ROOM : PAD;
        // The lower row's ruler needs room below it, too.
        float height = Math.Min(room.X * HEIGHT / longer, (room.Y - gap) / 2 - gap + PAD), width = longer / HEIGHT * height;
        for (int row = 0; row < LENS; row++)
        {
            var corner = new Vector2(row, 1);
            var place = row == 0 ? new Vector2(-width / 2, 0) : new(width / 2, -height - gap);
            At(hosts[row], new(0.5f, 1), corner, place, new(width * RowWorld(row).W / longer, height));
            FitHost(row);
        }
    }

    void FitHost(int index)
    {
        var (host, view) = (hosts[index], WorldOf(index));
        FitPieces(index, view);
        FitMarks(host, view);
        FitRuler(index, host, view);
        FitRifts(index, view);
        FitIcons(index, view);
        FitHome(index, host, view);
    }

    void FitPieces(int host, Rect view)
    {
        for (int i = 0; i < Chunks.Length; i++)
        {
            var (chunk, piece) = (Chunks[i], pieces[host][i]);
            float lo = Math.Max(view.X, chunk.X), hi = Math.Min(view.Right, chunk.Right);
            if (!(piece.Enabled = hi > lo)) continue;
            Fill(piece, new((lo - view.X) / view.W, 0), new((hi - view.X) / view.W, 1), Vector2.Zero, Vector2.Zero);
            piece.ShownPart = new((lo - chunk.X) / chunk.W, (view.Y - chunk.Y) / chunk.H, (hi - lo) / chunk.W, view.H / chunk.H);
        }
    }

    /// <summary>Returns the share of a host's width, from 0 to 1, at which a point of it lies.</summary>
    float Across(int host, Vector2 local)
    {
        var rect = hosts[host].Rect;
        return Maths.Clamp01((local.X - rect.X) / Math.Max(rect.W, 1));
    }

    void OnRowClick(PointerEvent e, int row, Vector2 local)
    {
        if (e.Button == PointerButton.Right) return;
        var seen = RowWorld(row);
        LookAt(seen.X + seen.W * Across(row, local), e.Button == PointerButton.Middle ? GameZoom : ZOOM_OPEN);
    }
}
