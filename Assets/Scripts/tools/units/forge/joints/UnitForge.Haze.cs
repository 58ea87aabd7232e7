using static Tarnwel.SettingsMenu;

namespace Tarnwel;

// After an edit of the heat haze, a red box shows roughly how far it reaches.
public sealed partial class UnitForge
{
    /// <summary>Seconds that the box shows after an edit.</summary>
    const double HAZE_FLASH = 0.6;

    static readonly Color HAZE_LINE = new(1, 0.25f, 0.25f, 0.9f);

    UiObject hazeBox;

    /// <summary>Real time until which the red box shows.</summary>
    double hazeFlash = -1;

    /// <summary>Shows the red box around the haze for a moment.</summary>
    void FlashHaze() => hazeFlash = Time.RealNow + HAZE_FLASH;

    /// <summary>Places the red box around the haze, as far as it can be seen.</summary>
    void PlaceHaze(in UnitFit.Shape unit)
    {
        // An estimate, not the shader's own curve: the strength falls as 1 − x⁴ to the sides (x: share of the half width) and as
        // (1 − y)^1.3 upwards (y: share of the height). The box ends where the air trembles by only FAINT pixels.
        const float FAINT = 0.5f, RISE_POWER = 1 / 1.3f;
        hazeBox.Active = Time.RealNow < hazeFlash && unit.HazeJoint != null && unit.HazeWJoint != null;
        if (!hazeBox.Active) return;
        float strength = GameConfig.I.light.hoverHaze, half = 0, height = 0;

        // HazeWJoint's Y is half the haze's width, and HazeJoint's Y its height.
        if (strength > FAINT)
        {
            half = Maths.Round(unit.HazeWJoint.Value.Y * Maths.Pow(1 - FAINT / strength, 0.25f));
            height = Maths.Round(unit.HazeJoint.Value.Y * (1 - Maths.Pow(FAINT / strength, RISE_POWER)));
        }
        float middle = rig.DustShift * Maths.Side(rig.Facing);
        Vector2 low = OnFilm(new(middle - half, 0)), high = OnFilm(new(middle + half, height));
        Outline(hazeBox, Rect.Between(low.X, low.Y, high.X, high.Y));
    }

    /// <summary>Rounds a length of the canvas to whole pixels of the screen.</summary>
    float Snap(float v)
    {
        float scale = canvas.Lives() ? canvas.ScaleFactor : 1;
        return scale > 0 ? Maths.Round(v * scale) / scale : Maths.Round(v);
    }

    Vector2 Snap(Vector2 v) => new(Snap(v.X), Snap(v.Y));
}
