namespace Tarnwel;

// The sign's pictures and their places, in the sign's own pixels, leftward from its right edge. Where it shows a robot, a mark
// comes beside it: the head of the friend who came, a cross if nobody came or he has left, or the tray of an update.
public sealed partial class NetSign
{
    /// <summary>Order of the sign among the canvases in play.</summary>
    const int ORDER = 46;

    /// <summary>Pixels between the robot and its mark.</summary>
    const int GAP = 5;

    /// <summary>Pixels around everything on the plate, and width of the plate's rim.</summary>
    const int PAD = 6, RIM = 2;

    /// <summary>Size of the icon's place on the plate.</summary>
    const int ICON_W = 22, ICON_H = 20;

    /// <summary>Size of the pause sign, and the width of its two bars.</summary>
    const int PAUSE_W = 14, PAUSE_H = 16, PAUSE_BAR = 5;

    /// <summary>Alpha up to which nothing is drawn.</summary>
    const float UNSEEN = 0.004f;

    /// <summary>World pixels in the screen's height at a view scale of 1.</summary>
    const float VIEW_H = 360;

    readonly List<Image> all = [];
    Canvas canvas;
    UiObject root;
    Image plate, robot, eyes, headL, headR, cross, broken, sad, sadEyes, sadHalf, tray, arrow, sigBase, pause;
    Image[] wifi, bars;

    /// <summary>How far the sign has made room for a mark, 0 to 1.</summary>
    float wideK;

    /// <summary>Width of the mark in pixels.</summary>
    float markW;

    /// <summary>True if the mark is on the robot's right.</summary>
    bool markRight;

    /// <summary>Screen pixels for one pixel of the sign.</summary>
    float scale;

    static GameConfig.CoopCfg Cfg => GameConfig.I.coop;
    static bool OnPlate => Cfg.netSignPlate > 0.5f;
    static bool AtBottom => Cfg.netSignBottom > 0.5f;
    static int Inset => OnPlate ? PAD : 0;

    float Widening => Ease.Smooth(wideK) * (markW + GAP);

    void Build()
    {
        canvas = Object.Add<Canvas>();
        canvas.CatchesPointer = false;
        root = new UiObject("sign", Object) { Size = default };
        plate = Picture("plate", sheet: null);
        wifi = [.. Enumerable.Range(0, 4).Select(i => Picture("wifi" + i, "ui_coop_wifi_" + i))];
        (robot, eyes) = (Picture("robot", "ui_coop_robot"), Picture("eyes", "ui_coop_robot_eyes"));
        (headL, headR) = (Picture("head_l", "ui_coop_head"), Picture("head_r", "ui_coop_head_r"));
        (cross, broken) = (Picture("cross", "ui_coop_close"), Picture("broken", "ui_coop_user_x"));
        (sad, sadEyes) = (Picture("sad", "ui_coop_sad"), Picture("sad_eyes", "ui_coop_sad_eyes"));
        sadHalf = Picture("sad_eyes_half", "ui_coop_sad_eyes_half");
        (tray, arrow) = (Picture("tray", "ui_coop_dl_tray"), Picture("arrow", "ui_coop_dl_arrow"));
        sigBase = Picture("signal", "ui_coop_signal_0");
        bars = [.. Enumerable.Range(0, FULL).Select(i => Picture("bar" + i, "ui_coop_bar_" + i))];
        pause = Picture("pause", sheet: null);
        pause.Sprite = Sprite.Painted("pause", PAUSE_W, PAUSE_H, pivot: default,
            static (x, _) => x is < PAUSE_BAR or >= PAUSE_W - PAUSE_BAR ? new(255, 255, 255) : default);
        OwnedAssets.Hold(Object, pause.Sprite, pause.Sprite.Texture);
    }

    Image Picture(string name, string sheet)
    {
        var image = new UiObject(name, root) { Pivot = Vector2.One }.Add<Image>();
        (image.Sprite, image.CatchesPointer, image.Enabled) = (sheet == null ? null : Tex.One(sheet), false, false);
        all.Add(image);
        return image;
    }

    static Vector2 SizeOf(Image image) => image.Sprite.Lives() ? new(image.Sprite.Rect.W, image.Sprite.Rect.H) : default;

    /// <summary>Returns the size of the place in whose middle an icon stands. Without a plate that is the icon's own.</summary>
    static Vector2 SlotOf(Image icon) => OnPlate ? new(ICON_W, ICON_H) : SizeOf(icon);

    void Lay()
    {
        // Whoever waits for the other side before they play together sees it on the loading screen.
        canvas.Order = Lockstep.Meeting ? LoadScreen.ORDER + 1 : ORDER;
        float margin = Math.Max(Cfg.netSignMargin, 0);
        scale = Display.Height / (ZoomCore.ScaleOf(World.OwnSeat) * VIEW_H) * Math.Clamp(Cfg.netSignScale, 1, 5);
        root.AnchorMin = root.AnchorMax = new(1, AtBottom ? 0 : 1);
        root.Place = Maths.Round(-margin, AtBottom ? margin : -margin);
        root.Scale = new(scale, scale);
    }

    /// <summary>Shows a picture in the middle of the icon's place, which moves aside for a mark on its right.</summary>
    void Centre(Image icon, Color color, float alpha, float down = 0)
    {
        var slot = SlotOf(icon);
        Place(icon, Inset + (markRight ? Widening : 0) + (slot.X - SizeOf(icon).X) / 2, slot.Y, color, alpha, down);
    }

    /// <summary>Shows a picture halfway up a strip along the screen's edge.</summary>
    /// <param name="right">Pixels from the sign's right edge to that of the picture.</param>
    /// <param name="strip">Height of that strip in pixels.</param>
    /// <param name="down">Pixels by which the picture is lower than the strip's middle.</param>
    void Place(Image image, float right, float strip, Color color, float alpha, float down = 0)
    {
        float top = AtBottom ? Inset + strip : -Inset, above = MathF.Floor((strip - SizeOf(image).Y) / 2);
        Show(image, new(-right, top - above - down), color.WithAlpha(alpha));
    }

    void Show(Image image, Vector2 topRight, Color color)
    {
        if (color.A <= UNSEEN || !image.Sprite.Lives()) return;
        (image.Enabled, image.Color) = (true, color);
        (image.Box.Place, image.Box.Size) = (Maths.Round(topRight * scale) / scale, SizeOf(image));
    }

    void ShowPlate(float alpha)
    {
        const int W = ICON_W + 2 * PAD, H = ICON_H + 2 * PAD;
        plate.Sprite = ReleaseMenu.MenuPlate(W + Maths.RoundInt(Widening), H);
        Show(plate, new(RIM, AtBottom ? H + RIM : RIM), Color.White.WithAlpha(alpha));
    }
}
