using System.Reflection;

namespace Tarnwel;

// The page of hints shows, beside the rows that tune them, the holograms themselves.
public sealed partial class SettingsMenu
{
    /// <summary>Space at the right of the pictures, above the first, and between two.</summary>
    const float HINT_ICON_RIGHT = 8, HINT_ICON_TOP = 6, HINT_ICON_GAP = 6;

    /// <summary>Interface units for a pixel of a hologram, before they are rounded to whole pixels of the screen.</summary>
    const float HINT_ICON_ZOOM = 1.5f;

    /// <summary>Side of a hologram's picture in its own pixels.</summary>
    const float HINT_ICON_PIXELS = 40;

    /// <summary>Pictures that are still to be placed. Y is that of the upper edge: 0 at the page's top, negative below.</summary>
    readonly List<(HintHolo.Kind Kind, float Y)> hintIcons = [];

    /// <summary>Width at the right edge that the rows' lines leave free for the pictures.</summary>
    float hintCut;

    /// <summary>
    /// Y of the lower edge of the group's last picture, negative below the page's top; infinite if the group has none.
    /// </summary>
    float hintBottom = float.PositiveInfinity;

    /// <summary>Makes the rows narrower, so that the pictures have room at their right.</summary>
    /// <param name="on">Whether the page is that of the hints. Others have no pictures.</param>
    public void HintSection(UiObject parent, bool on)
    {
        hintCut = on ? HintIconSize(parent) + HINT_ICON_RIGHT + HINT_ICON_GAP : 0;
        if (on) geo = WideRow.Within(parent.Rect.W - hintCut);
    }

    /// <summary>Side of a picture in interface units.</summary>
    public static float HintIconSize(UiObject parent)
    {
        float scale = parent.Canvas?.ScaleFactor ?? 1;
        return Math.Max(1, MathF.Floor(HINT_ICON_ZOOM * scale)) * HINT_ICON_PIXELS / scale;
    }

    /// <summary>Notes the pictures for which a group's first field asks. HintIconsPlace adds them beside its rows.</summary>
    public void HintIcons(UiObject parent, FieldInfo f, float y)
    {
        if (f.GetCustomAttribute<HintIconsAttribute>() is not { } icons) return;
        y -= HINT_ICON_TOP;
        foreach (var kind in icons.Kinds)
        {
            hintIcons.Add((kind, y));
            y -= HintIconSize(parent) + HINT_ICON_GAP;
        }
        hintBottom = y + HINT_ICON_GAP;
    }

    /// <summary>
    /// Ends a group whose rows end at y. Returns the y at which the next one may begin: below the rows and the pictures.
    /// </summary>
    public float HintGroupEnd(float y)
    {
        float bottom = hintBottom;
        hintBottom = float.PositiveInfinity;
        return Math.Min(y, bottom);
    }

    /// <summary>Adds all pictures that were noted to the page.</summary>
    public void HintIconsPlace(UiObject parent)
    {
        float size = HintIconSize(parent);
        foreach (var (kind, y) in hintIcons)
        {
            var picture = new UiObject("holo_" + kind, parent).Add<RawImage>();
            picture.CatchesPointer = false;
            At(picture, Vector2.One, Vector2.One, new(-HINT_ICON_RIGHT, y), new(size, size));
            picture.Object.Add<HintIconLive>().Set(picture, kind);
        }
        hintIcons.Clear();
        hintBottom = float.PositiveInfinity;
    }
}
