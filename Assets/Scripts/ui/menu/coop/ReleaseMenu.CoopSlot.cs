namespace Tarnwel;

public sealed partial class ReleaseMenu
{
    /// <summary>Size of a player's plate, and the gap between the two.</summary>
    const int SLOT_W = 130, SLOT_H = 96, SLOT_GAP = 8;

    /// <summary>Menu pixels from the page's top to the first plate, and between two buttons.</summary>
    const int STACK_TOP = 31, BUTTON_GAP = 6;

    /// <summary>
    /// The small dots of colour: their size, the distance from dot to dot, and their distance from the plate's top.
    /// </summary>
    const int DOT = 6, DOT_STEP = 10, DOT_Y = 33;

    /// <summary>
    /// The larger squares of colour in network play: their size, the distance from square to square, and their frame's size.
    /// </summary>
    const int SW = 9, SW_STEP = 13, SW_FRAME = 13;

    /// <summary>Width of all dots together, and left edge of the first; the same of the squares.</summary>
    static readonly int
        DOT_ROW = DOT_STEP * (Seat.GLASS.Length - 1) + DOT, DOT_X = SLOT_W / 2 - DOT_ROW / 2,
        SW_ROW = SW_STEP * (Seat.GLASS.Length - 1) + SW, SW_X = SLOT_W / 2 - SW_ROW / 2;

    /// <summary>A player's plate: a robot whose eyes have his colour, the colours to choose from, and his device.</summary>
    sealed class CoopSlot
    {
        public Item Plate;
        public Image Robot, Eyes;

        /// <summary>The player's device: both halves of a keyboard or of a shared gamepad, or a gamepad of his own.</summary>
        public Image HalfL, HalfR, Pad;

        /// <summary>Signs of the lower plate while it has no player: to add one, and to wait for one from the network.</summary>
        public Image Plus, Wifi;

        /// <summary>In network play: the frame around the chosen colour, and the quality of the connection.</summary>
        public Image Frame, Signal;

        /// <summary>The device that slides out.</summary>
        public Image OldHalfL, OldHalfR, OldPad;

        /// <summary>The device that is shown, null for none yet, and the one before it.</summary>
        public Seat.Device? Shown;
        public Seat.Device Was;

        /// <summary>
        /// The frame around the chosen dot; the bright line and its trail that bring a new colour, and the eyes in that colour.
        /// </summary>
        public Image DotFrame, Scan, ScanTrail, EyesNew;

        /// <summary>One picture for each colour in Seat.GLASS: dots for play on one machine, squares for network play.</summary>
        public Image[] Dot, Swatch;

        /// <summary>Index in Seat.GLASS of the colour that is shown, null for none yet, and of the one before it.</summary>
        public int? GlassShown;
        public int GlassWas;

        /// <summary>How far a new colour has come, 0 to 1.</summary>
        public float GlassSlide = 1;

        /// <summary>How strongly the plate is shown as chosen, 0 to 1.</summary>
        public float CursorA;

        /// <summary>How far a new device has slid in, 0 to 1.</summary>
        public float Slide = 1;

        /// <summary>Side from which a new device slides in: 1 right, −1 left.</summary>
        public int Dir = 1;

        /// <summary>
        /// Pictures of a device that lights up, for each half: dark keys, a cyan and a white wave over them, and its edge.
        /// </summary>
        public Image[] FxKeys, FxCyan, FxWhite, FxEdge;

        /// <summary>Seconds since the device changed.</summary>
        public float DevT = LONG_AGO;

        /// <summary>All pictures of the plate, and those that this frame shows.</summary>
        public readonly List<Image> Pics = [];
        public readonly HashSet<Image> Seen = [];
    }

    /// <summary>Seconds after which all effects are over.</summary>
    const float LONG_AGO = 99;

    CoopSlot top, bottom;
    Sprite chevL, chevR, swatch, swFrame, dot, dotFrame, cursor, scan;
    Image coopCursor, coopChevL, coopChevR;

    /// <summary>
    /// The button that invites a friend: a paper plane that flies off, a check mark, and a ring that fills until the next
    /// invitation may follow. resendHold paints the ring.
    /// </summary>
    Image resendPlane, resendCheck, resendRing;
    HoldRing resendHold;

    void BuildCoop()
    {
        (chevL, chevR, swatch, swFrame) = (Chevron(right: false), Chevron(right: true), SwatchSprite(SW), SwatchFrame(SW_FRAME));
        (dot, dotFrame) = (SwatchSprite(DOT), Outline(DOT + 4, DOT + 4, cut: 2));
        (cursor, scan) = (Outline(CURSOR_W, CURSOR_H, CUT), Outline(FACE_W, 1, cut: 0));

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
        var item = NewItem(coopPage, kind, icon, MAIN_W, MAIN_H);
        coopPlates.Add(item);
        return item;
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
        (slot.HalfL, slot.HalfR) = (Pic(slot, "half_left"), Pic(slot, "half_right"));
        slot.Pad = Pic(slot, "pad", Tex.One("ui_coop_gamepad"));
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

    static Image Pic(UiObject parent, string name, Sprite sprite) => NewImage(parent, name, Color.White, sprite);
}
