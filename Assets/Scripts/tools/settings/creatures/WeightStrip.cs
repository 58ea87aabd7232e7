namespace Tarnwel;

/// <summary>
/// A bar above the creatures' page: which kinds raid a biome, each as wide as its share, with its portrait below.
/// </summary>
public sealed class WeightStrip : Component
{
    /// <summary>
    /// ABOVE, BELOW: from the tab bar's top up to the strip's top, and to its lower edge. BAR_TOP: from the strip's top down to
    /// the bar.
    /// </summary>
    const float ABOVE = 54, BELOW = 2, BAR_TOP = 4, BAR_H = 10;

    /// <summary>Side of a creature's picture, and the gap above it.</summary>
    const float AVATAR = 16, AVATAR_GAP = 3;

    /// <summary>
    /// SEG_GAP: gap between two parts of the bar. PAD: gaps to the left of the bar, and between it and the biomes' icons. ICON: side of
    /// such an icon.
    /// </summary>
    const float SEG_GAP = 2, PAD = 12, ICON = 12;

    static readonly Vector2 TOP_LEFT = new(0, 1), TOP_RIGHT = Vector2.One;

    static readonly Color[] TINTS =
    [
        new(0.35f, 0.95f, 1), new(0.98f, 0.45f, 0.75f), new(1, 0.78f, 0.35f), new(0.55f, 0.9f, 0.45f),
        new(0.7f, 0.55f, 1),  new(1, 0.55f, 0.4f),      new(0.4f, 0.65f, 1),  new(0.95f, 0.95f, 0.55f),
    ];

    /// <summary>Number of the biome that is shown; 0 until the bar is first built.</summary>
    [Lasting(Because.TOOL)] static int biome;

    UiObject bar, pics, picker;

    /// <summary>Fingerprint of what the bar shows; null before it is drawn.</summary>
    int? drawn;

    static BiomeCard Card => Array.Find(Biomes.All, card => card.Number == biome);

    /// <summary>Adds the strip above a tab bar, beside the page's title.</summary>
    /// <param name="left">x at which the tabs end.</param>
    /// <param name="up">Units by which title and hint are higher than usual.</param>
    public static void Build(UiObject tabBar, float left, float up)
    {
        var strip = new UiObject("weights", tabBar);
        SettingsMenu.Fill(strip, TOP_LEFT, TOP_RIGHT, new(left + PAD, BELOW + up), new(0, ABOVE + up));
        strip.Add<WeightStrip>().OnFrame();
    }

    protected override void OnWake()
    {
        if (biome == 0) biome = Biomes.ByKey("wastes")?.Number ?? 1;
        var strip = (UiObject)Object;
        picker = new("biomes", strip);
        float room = PaintPicker() + PAD;
        bar = new("bar", strip);
        SettingsMenu.Fill(bar, TOP_LEFT, TOP_RIGHT, new(0, -BAR_TOP - BAR_H), new(-room, -BAR_TOP));
        pics = new("avatars", strip);
        SettingsMenu.Fill(pics, Vector2.Zero, Vector2.One, Vector2.Zero, new(-room, 0));
    }

    float PaintPicker()
    {
        SettingsMenu.Clear(picker);
        float width = CreaturePicker.BiomeTabs(picker, biome, TOP_LEFT, x: 0, -BAR_TOP - BAR_H / 2, Pick, ICON);
        SettingsMenu.At(picker, TOP_RIGHT, TOP_RIGHT, Vector2.Zero, new(width, BAR_TOP + BAR_H));
        return width;
    }

    void Pick(int number)
    {
        biome = number;
        PaintPicker();
    }

    protected override void OnFrame()
    {
        int now = Fingerprint();
        if (drawn == now) return;
        drawn = now;
        Redraw();
    }

    /// <summary>A hash of all that the bar shows, to notice changes: the weights can be edited right below it.</summary>
    int Fingerprint()
    {
        int print = HashCode.Combine(biome, Maths.RoundInt(bar.Rect.W));
        if (Card is not { } card) return print;
        for (int i = 0; i < RaidPlan.Breeds.Count; i++)
            if (RaidPlan.Breeds[i].LivesOn(card)) print = HashCode.Combine(print, i, RaidPlan.Breeds[i].Weight);
        return print;
    }

    void Redraw()
    {
        SettingsMenu.Clear(bar);
        SettingsMenu.Clear(pics);
        Plate("track", SettingsMenu.PANEL2).Stretch();
        float width = bar.Rect.W, x = 0;
        if (width <= 1 || Card is not { } card) return;
        var shares = RaidPlan.SharesOn(card);
        for (int i = 0; i < shares.Count; i++)
        {
            float full = width * shares[i].Share, gap = i < shares.Count - 1 ? SEG_GAP : 0;
            float end = x + Math.Max(1, full - gap);
            SettingsMenu.Fill(Plate("seg", TINTS[i % TINTS.Length]), Vector2.Zero, TOP_LEFT, new(x, 0), new(end, 0));
            if (Bestiary.Of(shares[i].Number) is { } creature)
            {
                var middle = new Vector2(x + full / 2, -BAR_TOP - BAR_H - AVATAR_GAP - AVATAR / 2);
                CreatureAvatar.Fit(CreaturePicker.Picture(pics, "avatar " + creature.Title), creature, AVATAR, TOP_LEFT, middle);
            }
            x += full;
        }
    }

    UiObject Plate(string name, Color color)
    {
        var plate = SettingsMenu.Panel(bar, name, color);
        plate.Get<Image>().CatchesPointer = false;
        return plate;
    }
}
