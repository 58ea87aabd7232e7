namespace Tarnwel;

// A new device slides in while the old one leaves; then its edge blinks and light runs over its keys.
public sealed partial class ReleaseMenu
{
    const int DEV_MID = 70, DEV_SLIDE = 42, PLAIN_DEVICE = 26;
    const float DEV_SLIDE_T = 0.3f, BLINK_AT = 0.22f, BLINK_T = 0.07f;
    const float WAVE_AT = 0.5f, WAVE_COL_T = 0.03f, WAVE_CYAN_T = 0.4f, DEV_FX_END = 1.56f;

    /// <summary>The pictures of a device's halves, and which of them are played on.</summary>
    readonly record struct HalfPics(string Left, string Right, bool LeftLit, bool RightLit);

    static HalfPics Halves(Seat.Device d)
    {
        bool left = d is not (Seat.Device.KeyboardRight or Seat.Device.GamepadRight);
        bool right = d is not (Seat.Device.KeyboardLeft or Seat.Device.GamepadLeft);
        return Seat.IsPad(d) ? new("ui_coop_pad_left", "ui_coop_pad_right", left, right) : new("ui_coop_kb_left", "ui_coop_kb_right", left, right);
    }

    void PaintDevice(CoopSlot slot, Seat.Device device)
    {
        slot.Shown ??= device;
        if (slot.Shown != device)
        {
            slot.Was = slot.Shown.Value;
            (slot.Shown, slot.Dir, slot.Slide, slot.DevT) = (device, slot.Was < device ? 1 : -1, 0, 0);
        }
        slot.Slide = Toward(slot.Slide, true, DEV_SLIDE_T);
        slot.DevT = Math.Min(slot.DevT + Time.RealDelta, LONG_AGO);
        float come = Ease.Smooth(slot.Slide);
        DrawArrived(slot, device, slot.Dir * DEV_SLIDE * (1 - come), come);
        if (slot.Slide < 1) DrawDevice(slot, slot.OldHalfL, slot.OldHalfR, slot.OldPad, slot.Was, -slot.Dir * DEV_SLIDE * come, 1 - come);
    }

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

    void DrawArrived(CoopSlot slot, Seat.Device d, float dx, float alpha)
    {
        var halves = Halves(d);
        DeviceParts left = halves.LeftLit ? DevParts(halves.Left) : null, right = halves.RightLit ? DevParts(halves.Right) : null;
        bool whole = (left != null || !halves.LeftLit) && (right != null || !halves.RightLit);
        if (slot.DevT >= DEV_FX_END || !whole)
        {
            DrawDevice(slot, slot.HalfL, slot.HalfR, slot.Pad, d, dx, alpha);
            return;
        }
        if (left != null) DrawWave(slot, 0, left, false, dx, alpha);
        else DrawDark(slot, slot.HalfL, halves.Left, dx, alpha);
        if (right != null) DrawWave(slot, 1, right, true, dx, alpha);
        else DrawDark(slot, slot.HalfR, halves.Right, dx, alpha);
    }

    /// <summary>The half that somebody else plays on.</summary>
    void DrawDark(CoopSlot slot, Image image, string name, float dx, float alpha)
    {
        image.Sprite = Tex.One(name);
        Slid(slot, image, dx, Unselected.WithAlpha(alpha));
    }

    /// <summary>Column by column the keys turn cyan, and then white.</summary>
    void DrawWave(CoopSlot slot, int i, DeviceParts parts, bool right, float dx, float alpha)
    {
        float wide = parts.Keys.Rect.W > 0 ? parts.Keys.Rect.W : PLAIN_DEVICE;
        int half = (int)wide / 2;
        // Each half is swept across its own width, from the side that the device came from.
        float before = slot.Dir > 0 ? right ? half : 0 : right ? 0 : wide - half;
        float Lit(float since)
        {
            int columns = Math.Clamp(Maths.FloorInt(since / WAVE_COL_T) + 1, 0, half);
            return columns < 1 ? 0 : (columns + before) / wide;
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
        bool blinks = blink is >= 0 and < 4;
        Slid(slot, slot.FxEdge[i], dx, (blinks ? ACCENT : WHITE).WithAlpha(blinks && blink % 2 == 1 ? 0 : alpha));
    }
}
