namespace Tarnwel;

public sealed partial class ReleaseMenu
{
    // Menu pixels from a seat's upper left corner, and further down.
    const int SLOT_W = 130, SLOT_H = 96, SLOT_GAP = 8, STACK_TOP = 31, BUTTON_GAP = 6;
    const int DOT = 6, DOT_STEP = 10, DOT_Y = 33, SW = 9, SW_STEP = 13, SW_FRAME = 13;
    static readonly int
        DOT_X = SLOT_W / 2 - (DOT_STEP * Seat.GLASS.Length - 4 >> 1),
        SW_ROW = SW_STEP * Seat.GLASS.Length - 4, SW_X = SLOT_W / 2 - SW_ROW / 2;

    /// <summary>A seat: a robot whose eyes have the player's colour, the colours to choose from, and the device.</summary>
    sealed class CoopSlot
    {
        public Item Plate;
        public Image Robot, Eyes, HalfL, HalfR, Pad;

        /// <summary>Only the lower seat can be empty, or wait for somebody from the network.</summary>
        public Image Plus, Wifi;
        public Image Frame, Signal;

        /// <summary>The device that slides out.</summary>
        public Image OldHalfL, OldHalfR, OldPad;
        public Seat.Device? Shown;
        public Seat.Device Was;

        /// <summary>A new colour comes down over the eyes under a bright line.</summary>
        public Image DotFrame, Scan, ScanTrail, EyesNew;
        public Image[] Dot, Swatch;
        public int? GlassShown;
        public int GlassWas;
        public float GlassSlide = 1;

        /// <summary>How much the choice stands on this seat.</summary>
        public float CursorA;

        /// <summary>How far a new device has come in, and from which side.</summary>
        public float Slide = 1;
        public int Dir = 1;

        /// <summary>A device lights up in up to two parts: dark keys, a cyan wave, a white one, and the edge.</summary>
        public Image[] FxKeys, FxCyan, FxWhite, FxEdge;

        /// <summary>Seconds since the device changed.</summary>
        public float DevT = LONG_AGO;

        /// <summary>All pictures, and those that this frame shows.</summary>
        public readonly List<Image> Pics = [];
        public readonly HashSet<Image> Seen = [];
    }

    const float LONG_AGO = 99;

    CoopSlot top, bottom;
    Sprite chevL, chevR, swatch, swFrame, dot, dotFrame, cursor, scan;
    Image coopCursor, coopChevL, coopChevR, resendPlane, resendCheck, resendRing;
    HoldRing resendHold;

    void BuildCoop()
    {
        (chevL, chevR, swatch, swFrame) = (Chevron(false), Chevron(true), SwatchSprite(SW), SwatchFrame(SW_FRAME));
        (dot, dotFrame) = (SwatchSprite(DOT), Outline(DOT + 4, DOT + 4, 2));
        (cursor, scan) = (Outline(CURSOR_W, CURSOR_H, CUT), Outline(FACE_W, 1, 0));

        coopPage = NewRect(Root, "coop");
        top = NewSlot(Kind.CoopTop);
        bottom = NewSlot(Kind.CoopBottom);
        coopCursor = Pic(coopPage, "cursor", cursor);
        coopChevL = Pic(coopPage, "chev_l", chevL);
        coopChevR = Pic(coopPage, "chev_r", chevR);
        bottom.Plus = Pic(bottom, "plus", Tex.One("ui_coop_user_plus"));

        coopHere = NewButton(Kind.CoopHere, "ui_coop_split");
        coopNet = NewButton(Kind.CoopNet, "ui_coop_wifi");
        coopResend = NewButton(Kind.CoopNet, "ui_coop_send");
        coopLeave = NewButton(Kind.CoopLeave, "ui_coop_user_minus");
        coopBack = NewButton(Kind.Back, "ui_menu_back");

        bottom.Wifi = Pic(bottom, "wifi", Tex.One("ui_coop_wifi"));
        resendCheck = Pic(coopResend.Rect, "check", Tex.One("ui_coop_check"));
        resendHold = NewRing(MAIN_W, MAIN_H);
        resendHold.Col = ACCENT;
        resendRing = Pic(coopResend.Rect, "ring", resendHold.Sprite);
        resendPlane = Pic(coopPage, "plane", Tex.One("ui_coop_send"));
        resendPlane.Enabled = false;
    }

    Item NewButton(Kind kind, string icon)
    {
        var it = NewItem(coopPage, kind, icon, MAIN_W, MAIN_H);
        coopPlates.Add(it);
        return it;
    }

    CoopSlot NewSlot(Kind kind)
    {
        var slot = new CoopSlot { Plate = NewItem(coopPage, kind, "ui_coop_robot", SLOT_W, SLOT_H) };
        coopPlates.Add(slot.Plate);
        slot.Plate.Icon.Enabled = false;
        Sprite eyes = Tex.One("ui_coop_robot_eyes");
        slot.Robot = Pic(slot, "robot", Tex.One("ui_coop_robot"));
        slot.Scan = Pic(slot, "scan", scan);
        slot.ScanTrail = Pic(slot, "scan_trail", scan);
        slot.Eyes = Pic(slot, "eyes", eyes);
        slot.EyesNew = Pic(slot, "eyes_new", eyes);
        (slot.EyesNew.Kind, slot.EyesNew.FillFrom) = (ImageKind.Filled, FillFrom.Top);
        (slot.HalfL, slot.HalfR, slot.Pad) = (Pic(slot, "half_left"), Pic(slot, "half_right"), Pic(slot, "pad", Tex.One("ui_coop_gamepad")));
        (slot.OldHalfL, slot.OldHalfR) = (Pic(slot, "half_left_old"), Pic(slot, "half_right_old"));
        slot.OldPad = Pic(slot, "pad_old", Tex.One("ui_coop_gamepad"));
        (slot.FxKeys, slot.FxCyan, slot.FxWhite, slot.FxEdge) = (new Image[2], new Image[2], new Image[2], new Image[2]);
        for (int i = 0; i < 2; i++)
        {
            slot.FxKeys[i] = Pic(slot, "fx_keys");
            slot.FxCyan[i] = Pic(slot, "fx_keys_cyan");
            slot.FxWhite[i] = Pic(slot, "fx_keys_white");
            slot.FxCyan[i].Kind = slot.FxWhite[i].Kind = ImageKind.Filled;
            slot.FxEdge[i] = Pic(slot, "fx_edge");
        }
        slot.Dot = [.. Seat.GLASS.Select(_ => Pic(slot, "dot", dot))];
        slot.DotFrame = Pic(slot, "dot_frame", dotFrame);
        slot.Swatch = [.. Seat.GLASS.Select(_ => Pic(slot, "glass", swatch))];
        slot.Frame = Pic(slot, "frame", swFrame);
        slot.Signal = Pic(slot, "signal", Tex.One(SIGNAL[^1]));
        return slot;
    }

    static Image Pic(CoopSlot slot, string name, Sprite sprite = null)
    {
        var image = Pic(slot.Plate.Rect, name, sprite);
        image.Enabled = false;
        slot.Pics.Add(image);
        return image;
    }

    static Image Pic(UiObject parent, string name, Sprite sprite = null) => NewImage(parent, name, Color.White, sprite);
}
