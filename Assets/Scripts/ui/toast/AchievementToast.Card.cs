namespace Tarnwel;

// A card's parts. Cards are made when they are first needed, and used again.
public sealed partial class AchievementToast
{
    /// <summary>Copies of a card's rim that trail behind it.</summary>
    const int TRAIL = 10;

    /// <summary>Degrees by which the bar of light that sweeps over a card is tilted.</summary>
    const float SHINE_TILT = -20;

    static readonly Color ACCENT = new Color32(89, 242, 255, 255), TITLE = new Color32(236, 248, 255, 255),
        DESC = new Color32(140, 176, 196, 255);

    sealed class Card
    {
        public UiObject root, text;
        public Image glow, bg, icon, shine, flash;

        /// <summary>Copies of the rim that trail behind the card, the nearest first.</summary>
        public readonly Image[] trail = new Image[TRAIL];
        public Label title, desc;
        public string titleText, descText;

        /// <summary>
        /// What the title's label shows: −1 for nothing yet, then the number of letters typed so far. FRESH is added once the
        /// last of them have turned from white to the title's colour, so that the label is set once more.
        /// </summary>
        public int titleShown;

        /// <summary>Number of the description's letters typed so far; −1 before the label was first set.</summary>
        public int descShown;

        /// <summary>Seconds since the card began to slide in; negative while a card of the shelf waits for its turn.</summary>
        public float t;

        /// <summary>Value of t at which a card of the shelf leaves.</summary>
        public float leaveAt;

        /// <summary>The card's lower edge, in pixels of the screen.</summary>
        public float y;

        /// <summary>The card's left edge in the last frame, in pixels of the screen; NaN before the first one.</summary>
        public float prevX;

        /// <summary>Strength of the trail, 0 to 1.</summary>
        public float trailK;

        /// <summary>Side of the card on which the trail lies: 1 right, −1 left.</summary>
        public float trailDir = 1;

        /// <summary>Whether the card has thrown its sparks.</summary>
        public bool burst;

        /// <summary>Whether the card belongs to the shelf, the column of the party's achievements that the pause menu opens.</summary>
        public bool shelf;

        /// <summary>Number of the card's place on the shelf, from the bottom.</summary>
        public int slot;

        /// <summary>What the parts were last laid out for: screen pixels per pixel of the plate, and the plate's width.</summary>
        public (float Unit, float Width) laid;
    }

    Sprite plateS, flashS, glowS, rimS;

    /// <summary>Number of cards that were made, spare ones included.</summary>
    int made;

    void LoadPlates()
    {
        (plateS, flashS) = (Slices("ach_plate", new(44, 6, 9, 6)), Slices("ach_plate_flash", new(44, 6, 9, 6)));
        (glowS, rimS) = (Slices("ach_plate_glow", new(46, 8, 11, 8)), Slices("ach_plate_rim", new(7, 6, 7, 6)));
    }

    /// <summary>Makes a picture whose middle can be stretched.</summary>
    /// <param name="border">Pixels that aren't stretched: left, bottom, right, top.</param>
    Sprite Slices(string sheet, Vector4 border)
    {
        if (Tex.One(sheet) is not { } whole) return null;
        var sliced = new Sprite(whole.Texture, whole.Rect, default, 1, border);
        OwnedAssets.Hold(Object, sliced);
        return sliced;
    }

    Card MakeCard()
    {
        if (made == 0) LoadPlates();
        var card = new Card { root = CornerBox("card" + made++, layer) };
        card.glow = Picture("glow", card.root, glowS);
        for (int i = TRAIL - 1; i >= 0; i--) card.trail[i] = Picture("trail", card.root, rimS);
        card.bg = Picture("bg", card.root, plateS);
        card.icon = Picture("icon", card.root);
        card.icon.Box.Pivot = new(0.5f);

        card.text = CornerBox("text", card.root);
        card.text.Add<VerticalStack>().Align = TextAlign.Left;
        (card.title, card.desc) = (Words("title", card.text, Fonts.Menu, TITLE), Words("desc", card.text, Fonts.Small, DESC));

        var mask = CornerBox("shineMask", card.root);
        mask.Stretch();
        mask.Add<ClipMask>();
        card.shine = Picture("shine", mask);
        var bar = card.shine.Box;
        (bar.AnchorMin, bar.AnchorMax, bar.Pivot, bar.LocalAngle) = (new(0, 0.5f), new(0, 0.5f), new(0.5f), SHINE_TILT);
        card.flash = Picture("flash", card.root, flashS);
        return card;
    }

    static Image Picture(string name, SceneObject parent, Sprite slices = null)
    {
        var image = CornerBox(name, parent).Add<Image>();
        if (slices != null) (image.Sprite, image.Kind) = (slices, ImageKind.Sliced);
        return image;
    }

    static Label Words(string name, UiObject parent, Font font, Color color)
    {
        var label = new UiObject(name, parent).Add<Label>();
        (label.Font, label.Color, label.Overflows) = (font, color, true);
        return label;
    }

    /// <summary>Takes a free card, fills it, and puts it in front of the others.</summary>
    Card Fill(Achievements.Kind kind)
    {
        var card = spare.Count > 0 ? spare[^1] : MakeCard();
        spare.Remove(card);
        (card.icon.Sprite, card.titleText, card.descText) = (Tex.One("ach_" + kind.Id), kind.Title.ToUpperInvariant(), kind.Desc);
        card.icon.Enabled = card.icon.Sprite != null;
        (card.t, card.leaveAt, card.prevX, card.trailK) = (0, float.PositiveInfinity, float.NaN, 0);
        (card.burst, card.shelf, card.titleShown, card.descShown, card.laid) = (false, false, -1, -1, default);
        (card.root.Active, card.root.Index) = (true, made - 1);
        Layout();
        return card;
    }

    void Free(Card card)
    {
        card.root.Active = false;
        spare.Add(card);
    }
}
