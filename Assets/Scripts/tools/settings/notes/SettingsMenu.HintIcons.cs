using System.Reflection;

namespace Tarnwel;

/// <summary>The page of hints shows, beside the rows that tune them, the holograms themselves.</summary>
public sealed partial class SettingsMenu
{
    /// <summary>Space at the right of the pictures, above the first, and between two.</summary>
    const float HINT_ICON_RIGHT = 8, HINT_ICON_TOP = 6, HINT_ICON_GAP = 6;

    /// <summary>Interface units for a pixel of a hologram, before they are rounded to whole pixels of the screen.</summary>
    const float HINT_ICON_ZOOM = 1.5f;

    /// <summary>Side of a hologram's picture in its own pixels.</summary>
    const float HINT_ICON_PIXELS = 40;

    readonly List<(HintHolo.Kind Kind, float Y)> hintIcons = [];

    /// <summary>Width at the right edge that the rows' lines leave free for the pictures.</summary>
    float hintCut;

    /// <summary>The lower end of the group's pictures; infinite if it has none.</summary>
    float hintBottom = float.PositiveInfinity;

    /// <summary>Makes room for the pictures, if the page is that of the hints.</summary>
    public void HintSection(UiObject parent, bool on)
    {
        hintCut = on ? HintIconSize(parent) + HINT_ICON_RIGHT + HINT_ICON_GAP : 0;
        if (on) geo = WideRow.Within(parent.Rect.W - hintCut);
    }

    public static float HintIconSize(UiObject parent)
    {
        float scale = parent.Canvas?.ScaleFactor ?? 1;
        return Math.Max(1, MathF.Floor(HINT_ICON_ZOOM * scale)) * HINT_ICON_PIXELS / scale;
    }

    /// <summary>Notes the pictures that a field asks for beside its row.</summary>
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

    /// <summary>Returns the y at which the next group may begin: below the rows and below the pictures.</summary>
    public float HintGroupEnd(float y)
    {
        float bottom = hintBottom;
        hintBottom = float.PositiveInfinity;
        return Math.Min(y, bottom);
    }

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
