namespace Tarnwel;

// A new device slides in while the old one leaves; then its edge blinks and light runs over its keys.
// DEV means a device here, not the developers as in ReleaseMenu.Developer.cs.
public sealed partial class ReleaseMenu
{
    /// <summary>Menu pixels from the upper edge of a player's plate to the middle of his device.</summary>
    const int DEV_MID = 70;

    /// <summary>Menu pixels that a device slides in or out.</summary>
    const int DEV_SLIDE = 42;

    /// <summary>Width that is assumed for a device whose picture is missing.</summary>
    const int PLAIN_DEVICE = 26;

    /// <summary>Seconds that a device slides; from the slide's start until its edge begins to blink; and of half a blink.</summary>
    const float DEV_SLIDE_T = 0.3f, BLINK_AT = 0.22f, BLINK_T = 0.07f;

    /// <summary>
    /// Seconds from the slide's start until the wave of light starts over the keys, that it needs for each column of pixels, and
    /// that a column stays cyan.
    /// </summary>
    const float WAVE_AT = 0.5f, WAVE_COL_T = 0.03f, WAVE_CYAN_T = 0.4f;

    /// <summary>
    /// Seconds from the slide's start until all this is over. By then the last keys must be white, which depends on the three
    /// numbers above.
    /// </summary>
    const float DEV_FX_END = 1.56f;

    /// <summary>
    /// Pictures of a device's two halves, each as wide as the whole device and empty on its other side; and which of them this
    /// player uses.
    /// </summary>
    readonly record struct HalfPics(string Left, string Right, bool LeftLit, bool RightLit);

    static HalfPics Halves(Seat.Device d)
    {
        bool left = d is not (Seat.Device.KeyboardRight or Seat.Device.GamepadRight);
        bool right = d is not (Seat.Device.KeyboardLeft or Seat.Device.GamepadLeft);
        return Seat.IsPad(d)
            ? new("ui_coop_pad_left", "ui_coop_pad_right", left, right)
            : new("ui_coop_kb_left", "ui_coop_kb_right", left, right);
    }

    void PaintDevice(CoopSlot slot, Seat.Device device)
    {
        slot.Shown ??= device;
        if (slot.Shown != device)
        {
            slot.Was = slot.Shown.Value;
            (slot.Shown, slot.Dir, slot.Slide, slot.DevT) = (device, slot.Was < device ? 1 : -1, 0, 0);
        }
        slot.Slide = Toward(slot.Slide, on: true, DEV_SLIDE_T);
        slot.DevT = Math.Min(slot.DevT + Time.RealDelta, LONG_AGO);
        float come = Ease.Smooth(slot.Slide);
        DrawArrived(slot, device, slot.Dir * DEV_SLIDE * (1 - come), come);
        if (slot.Slide >= 1) return;
        float gone = -slot.Dir * DEV_SLIDE * come;
        DrawDevice(slot, slot.OldHalfL, slot.OldHalfR, slot.OldPad, slot.Was, gone, alpha: 1 - come);
    }

    /// <summary>Shows a device's picture, moved aside by some menu pixels.</summary>
    void Slid(CoopSlot slot, Image image, float dx, Color colour)
    {
        var size = Size(image);
        At(slot, image, Maths.Round(SLOT_W / 2 - size.X / 2) + dx, Maths.Round(DEV_MID - size.Y / 2), colour);
    }

    void DrawDevice(CoopSlot slot, Image left, Image right, Image pad, Seat.Device d, float dx, float alpha)
    {
        if (d == Seat.Device.Gamepad)
        {
            Slid(slot, pad, dx, WHITE.WithAlpha(alpha));
            return;
        }
        var halves = Halves(d);
        (left.Sprite, right.Sprite) = (Tex.One(halves.Left), Tex.One(halves.Right));
        Slid(slot, left, dx, (halves.LeftLit ? WHITE : Unselected).WithAlpha(alpha));
        Slid(slot, right, dx, (halves.RightLit ? WHITE : Unselected).WithAlpha(alpha));
    }

    /// <summary>Draws the new device with its effects.</summary>
    void DrawArrived(CoopSlot slot, Seat.Device d, float dx, float alpha)
    {
        var halves = Halves(d);
        DeviceParts left = halves.LeftLit ? DevParts(halves.Left) : null, right = halves.RightLit ? DevParts(halves.Right) : null;
        bool hasParts = (left != null || !halves.LeftLit) && (right != null || !halves.RightLit);
        if (slot.DevT >= DEV_FX_END || !hasParts)
        {
            DrawDevice(slot, slot.HalfL, slot.HalfR, slot.Pad, d, dx, alpha);
            return;
        }
        if (left != null) DrawWave(slot, left, right: false, dx, alpha);
        else DrawDark(slot, slot.HalfL, halves.Left, dx, alpha);
        if (right != null) DrawWave(slot, right, right: true, dx, alpha);
        else DrawDark(slot, slot.HalfR, halves.Right, dx, alpha);
    }

    /// <summary>Draws the dark half of a device, which this player doesn't use.</summary>
    void DrawDark(CoopSlot slot, Image image, string name, float dx, float alpha)
    {
        image.Sprite = Tex.One(name);
        Slid(slot, image, dx, Unselected.WithAlpha(alpha));
    }

    /// <summary>Draws half a device while its keys turn cyan, column by column, and then white.</summary>
    void DrawWave(CoopSlot slot, DeviceParts parts, bool right, float dx, float alpha)
    {
        int i = right ? 1 : 0;
        float wide = parts.Keys.Rect.W > 0 ? parts.Keys.Rect.W : PLAIN_DEVICE;
        int half = (int)wide / 2;
        // Each half is swept across its own width, beginning at the side towards which the device slid in.
        float emptyColumns = slot.Dir > 0 ? right ? half : 0 : right ? 0 : wide - half;
        // Returns the share of the picture's width that a wave has reached, from the seconds since its start.
        float Lit(float since)
        {
            int columns = Math.Clamp(Maths.FloorInt(since / WAVE_COL_T) + 1, 0, half);
            return columns < 1 ? 0 : (columns + emptyColumns) / wide;
        }
        slot.FxKeys[i].Sprite = slot.FxCyan[i].Sprite = slot.FxWhite[i].Sprite = parts.Keys;
        slot.FxEdge[i].Sprite = parts.Edge;
        slot.FxCyan[i].FillFrom = slot.FxWhite[i].FillFrom = slot.Dir > 0 ? FillFrom.Left : FillFrom.Right;
        slot.FxCyan[i].Fill = Lit(slot.DevT - WAVE_AT);
        slot.FxWhite[i].Fill = Lit(slot.DevT - WAVE_AT - WAVE_CYAN_T);
        Slid(slot, slot.FxKeys[i], dx, Unselected.WithAlpha(alpha));
        Slid(slot, slot.FxCyan[i], dx, ACCENT.WithAlpha(alpha));
        Slid(slot, slot.FxWhite[i], dx, WHITE.WithAlpha(alpha));

        int blink = Maths.FloorInt((slot.DevT - BLINK_AT) / BLINK_T);
        // Two blinks; the second half of each is dark.
        bool blinks = blink is >= 0 and < 4;
        Slid(slot, slot.FxEdge[i], dx, (blinks ? ACCENT : WHITE).WithAlpha(blinks && blink % 2 == 1 ? 0 : alpha));
    }
}
