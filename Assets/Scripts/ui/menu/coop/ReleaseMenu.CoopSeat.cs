namespace Tarnwel;

// How a player's plate looks in this frame.
public sealed partial class ReleaseMenu
{
    /// <summary>Upper left corner of the robot's picture on the plate.</summary>
    const int ROBOT_X = 54, ROBOT_Y = 11;

    /// <summary>Place of the face within the robot's picture, and the height of the whole picture.</summary>
    const int FACE_LEFT = 4, FACE_W = 14, FACE_TOP = 6, FACE_BOTTOM = 15, HEAD_H = 18;

    /// <summary>
    /// Opacity of the robot while the device is chosen, of the other colours' dots, and of the other player's colours.
    /// </summary>
    const float ROW_DIM = 0.45f, DOT_DIM = 0.4f, SWATCH_DIM = 0.35f;

    /// <summary>Seconds in which a new colour comes down over the eyes.</summary>
    const float SCAN_T = 0.35f;

    /// <summary>Opacity of the bright line at the lower edge of the new colour, and of the trail right above it.</summary>
    const float SCAN_A = 0.85f, SCAN_TRAIL_A = 0.35f;

    static readonly string[] SIGNAL = ["ui_coop_signal_0", "ui_coop_signal_1", "ui_coop_signal_2", "ui_coop_signal_3"];

    /// <summary>Shows a picture with its upper left corner at a point of a player's plate.</summary>
    void At(CoopSlot slot, Image image, float x, float y, Color colour)
    {
        slot.Seen.Add(image);
        var box = image.Box;
        (box.AnchorMin, box.AnchorMax, box.Pivot) = (MIDDLE, MIDDLE, new(0, 1));
        box.Size = (image.Sprite.Lives() ? image.Sprite.Rect.Size : Vector2.One) * px;
        box.Place = new((x - SLOT_W / 2) * px, (SLOT_H / 2 - y) * px);
        image.Color = colour;
    }

    /// <summary>Shows a picture with its middle at a point of a player's plate.</summary>
    void Mid(CoopSlot slot, Image image, float x, float y, Color colour)
    {
        var size = Size(image);
        At(slot, image, Maths.Round(x - size.X / 2), Maths.Round(y - size.Y / 2), colour);
    }

    void PaintSlot(CoopSlot slot, Seat seat, bool chosen)
    {
        slot.Seen.Clear();
        if (!Seat.Two) (slot.Shown, slot.GlassShown, slot.CursorA, slot.DevT) = (null, null, 0, LONG_AGO);
        var body = chosen ? WHITE : DIM;
        if (NetPair) PaintNetSlot(slot, seat, chosen, body);
        else if (!Seat.Two) PaintLone(slot, seat, chosen, body);
        else PaintSeat(slot, seat, chosen, body);
        foreach (var pic in slot.Pics) pic.Enabled = slot.Seen.Contains(pic);
    }

    /// <summary>
    /// Draws the plates of a player who is alone: his robot above, and the invitation to a second player below.
    /// </summary>
    void PaintLone(CoopSlot slot, Seat seat, bool chosen, Color body)
    {
        if (slot == top)
        {
            Mid(slot, slot.Robot, SLOT_W / 2, SLOT_H / 2, body);
            Mid(slot, slot.Eyes, SLOT_W / 2, SLOT_H / 2, Seat.GLASS[seat.Glass]);
        }
        else if (NetWait) Mid(slot, slot.Wifi, SLOT_W / 2, 24, ACCENT);
        else if (!choosing) Mid(slot, slot.Plus, SLOT_W / 2, SLOT_H / 2, chosen ? ACCENT : DIM);
    }

    void PaintSeat(CoopSlot slot, Seat seat, bool chosen, Color body)
    {
        slot.CursorA = Toward(slot.CursorA, chosen, CURSOR_FADE_T);
        // 0 while the frame stands on the colours, 1 on the device.
        float onDevice = Maths.Clamp01((curY - SlotTop(slot == top) - ROW_COLOR) / (ROW_DEVICE - ROW_COLOR));
        FollowGlass(slot, seat.Glass);
        PaintRobot(slot, seat.Glass, body, 1 - (1 - ROW_DIM) * slot.CursorA * onDevice);

        for (int i = 0; i < slot.Dot.Length; i++)
            At(slot, slot.Dot[i], DOT_X + DOT_STEP * i, DOT_Y, ((Color)Seat.GLASS[i]).WithAlpha(i == seat.Glass ? 1 : DOT_DIM));
        float at = Maths.LerpUnclamped(slot.GlassWas, seat.Glass, Ease.Smooth(slot.GlassSlide));
        At(slot, slot.DotFrame, DOT_STEP * at + DOT_X - 2, DOT_Y - 2, WHITE.WithAlpha((1 - onDevice) * slot.CursorA));
        PaintDevice(slot, seat.Dev);
    }

    /// <summary>Notices when the player has chosen another colour for the eyes, and lets it come down over them.</summary>
    /// <param name="glass">Index of the eyes' colour in Seat.GLASS.</param>
    static void FollowGlass(CoopSlot slot, int glass)
    {
        if (slot.GlassShown == null) (slot.GlassShown, slot.GlassWas, slot.GlassSlide) = (glass, glass, 1);
        if (slot.GlassShown != glass) (slot.GlassWas, slot.GlassShown, slot.GlassSlide) = (slot.GlassShown.Value, glass, 0);
        slot.GlassSlide = Toward(slot.GlassSlide, on: true, SCAN_T);
    }

    void PaintRobot(CoopSlot slot, int glass, Color body, float alpha)
    {
        Color now = Seat.GLASS[glass], was = Seat.GLASS[slot.GlassWas];
        bool changes = slot.GlassSlide < 1;
        At(slot, slot.Robot, ROBOT_X, ROBOT_Y, body.WithAlpha(alpha));
        At(slot, slot.Eyes, ROBOT_X, ROBOT_Y, (changes ? was : now).WithAlpha(alpha));
        if (!changes) return;
        int row = (int)(slot.GlassSlide * (FACE_BOTTOM - FACE_TOP)) + FACE_TOP;
        At(slot, slot.EyesNew, ROBOT_X, ROBOT_Y, now.WithAlpha(alpha));
        slot.EyesNew.Fill = (row + 1f) / HEAD_H;
        At(slot, slot.Scan, ROBOT_X + FACE_LEFT, ROBOT_Y + row, now.WithAlpha(alpha * SCAN_A));
        if (row > FACE_TOP) At(slot, slot.ScanTrail, ROBOT_X + FACE_LEFT, ROBOT_Y + row - 1, now.WithAlpha(alpha * SCAN_TRAIL_A));
    }

    /// <summary>
    /// Draws a player's plate in network play: all colours with a frame around his own, and on the partner's plate how good the
    /// connection to him is.
    /// </summary>
    void PaintNetSlot(CoopSlot slot, Seat seat, bool chosen, Color body)
    {
        bool own = OwnSlot(slot);
        // Between the partner's robot and his colours there is room for the signal.
        float robotY = own ? 30 : 20, swatchY = own ? 58 : 70;
        Mid(slot, slot.Robot, SLOT_W / 2, robotY, body);
        Mid(slot, slot.Eyes, SLOT_W / 2, robotY, Seat.GLASS[seat.Glass]);
        if (!own)
        {
            slot.Signal.Sprite = Tex.One(SIGNAL[Math.Clamp(Lockstep.Signal, 0, SIGNAL.Length - 1)]);
            Mid(slot, slot.Signal, SLOT_W / 2, 50, DIM);
        }
        for (int i = 0; i < slot.Swatch.Length; i++)
            At(slot, slot.Swatch[i], SW_X + SW_STEP * i, swatchY, ((Color)Seat.GLASS[i]).WithAlpha(own ? 1 : SWATCH_DIM));
        At(slot, slot.Frame, SW_X + SW_STEP * seat.Glass - 2, swatchY - 2, !own ? DIM : chosen ? ACCENT : WHITE);
    }
}
