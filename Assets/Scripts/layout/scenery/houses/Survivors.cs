namespace Tarnwel;

/// <summary>
/// People who come out on the balconies of a building once the biome is safe. They are only shown, and nothing of them is saved.
/// </summary>
public sealed partial class Survivors : Component
{
    /// <summary>A balcony: the columns at its ends and the row of its floor, from the sheet's upper left.</summary>
    /// <param name="Count">Number of people there.</param>
    public readonly record struct Balcony(int X0, int X1, int Row, int Count);

    /// <summary>Layer of the people in their building's band of sorting orders. The rails are one above it.</summary>
    const int L_FOLK = 11;

    /// <summary>Seconds of safety in a world that is safe from its start.</summary>
    const float LONG_AGO = 999;

    /// <summary>Opacity up to which nothing is drawn.</summary>
    const float INVISIBLE = 0.001f;

    /// <summary>Minimum seconds in which people and rails appear.</summary>
    const float SHORTEST_FADE = 0.01f;

    /// <summary>Whether a launch key has people come out although the biome isn't safe.</summary>
    [Party] public static bool Force;

    [Party] static readonly List<Survivors> live = [];

    /// <summary>True if the looks must be dealt out again.</summary>
    [Party] static bool undressed;

    readonly List<SpriteRenderer> rails = [];
    readonly List<Folk> folk = [];

    /// <summary>The building, the size in pixels of its sheet, and the people's sorting order.</summary>
    Entity host;
    int sheetW, sheetH, order;

    /// <summary>Whether the people have been woken.</summary>
    bool started;

    /// <summary>Opacity of the rails.</summary>
    float railA;

    /// <summary>Seconds since the biome became safe, −1 while it isn't.</summary>
    float since = -1;

    static GameConfig.WorldMapCfg Cfg => GameConfig.I.worldMap;

    /// <summary>Gives a building its balconies with their people.</summary>
    /// <param name="sheetW">Width in pixels of the building's sheet.</param>
    /// <param name="sheetH">Height in pixels of that sheet.</param>
    /// <param name="tint">Colour of the rails.</param>
    public static Survivors Attach(Entity host, int sheetW, int sheetH, Color tint, params Balcony[] balconies)
    {
        var home = host.Object.Add<Survivors>();
        (home.host, home.sheetW, home.sheetH, home.order) = (host, sheetW, sheetH, host.Band + L_FOLK);
        foreach (var b in balconies)
        {
            var rail = RailSprite(b.X1 - b.X0 + 1, tint);
            OwnedAssets.Hold(host.Object, rail, rail.Texture);
            var floor = home.FloorPoint(b, b.X0);
            home.rails.Add(host.Object.AddSprite("rail", World.LitMaterial, home.order + 1, rail, floor, shown: false));
            for (int i = 0; i < b.Count; i++) home.folk.Add(new(home, b, b.X0 + (i + 0.5f) * (b.X1 - b.X0) / b.Count));
        }
        live.Add(home);
        undressed = true;
        return home;
    }

    /// <summary>
    /// Whether people come out: where the settings allow it, once the air can be breathed and no boss is left at either end.
    /// </summary>
    public static bool Safe() => Cfg.survivorsOn >= 0.5f &&
        (Force || World.I.Lives() && World.I.Breathable && !BossLives(side: -1) && !BossLives(side: 1));

    static bool BossLives(int side)
    {
        var boss = SideBosses.On(side);
        return boss.Lives() && boss.Alive;
    }

    /// <summary>Returns the place of a column of a balcony's floor, from the building's foot.</summary>
    Vector2 FloorPoint(Balcony b, float x) => new(x - sheetW / 2f, sheetH - 1 - b.Row);

    protected override void OnFrame()
    {
        if (!host.Lives()) return;
        if (undressed) Dress();
        if (order != host.Band + L_FOLK) Reorder();
        bool safe = Safe();
        if (!started) WakeAll(safe);
        if (!safe) since = -1;
        else if (since < 0) Schedule();
        if (since >= 0) since += Time.Delta;
        FadeRails();
        foreach (var person in folk) person.Tick(Time.Delta, since);
    }

    /// <summary>
    /// Wakes the people in the first frame and not when the building is set up. Waking draws random numbers, and at that time it
    /// would change those with which the map is planned.
    /// </summary>
    void WakeAll(bool safe)
    {
        started = true;
        if (safe) since = LONG_AGO;
        foreach (var person in folk) person.Wake();
    }

    /// <summary>Deals out the looks. The whole world has exactly one girl; the other looks go round.</summary>
    static void Dress()
    {
        undressed = false;
        live.RemoveAll(static home => !home.Lives() || !home.host.Lives());
        Folk[] all = [.. live.SelectMany(static home => home.folk)];
        int girl = SharedRandom.Range(0, all.Length), look = SharedRandom.Range(0, GIRL);
        for (int i = 0; i < all.Length; i++) all[i].Sheet = i == girl ? GIRL : look++ % GIRL;
    }

    /// <summary>Settles when people come out: after the rails, one by one in any order.</summary>
    void Schedule()
    {
        since = 0;
        float t = Cfg.survivorsRailFade;
        for (List<Folk> waiting = [.. folk]; waiting.Count > 0;)
        {
            var person = SharedRandom.Pick(waiting);
            person.Born = t += Vary(Cfg.survivorsGapMin, Math.Max(Cfg.survivorsGapMin, Cfg.survivorsGapMax));
            waiting.Remove(person);
        }
    }

    void Reorder()
    {
        order = host.Band + L_FOLK;
        foreach (var rail in rails) rail.Order = order + 1;
        foreach (var person in folk) person.Order(order);
    }

    void FadeRails()
    {
        float was = railA, fade = Math.Max(SHORTEST_FADE, Cfg.survivorsRailFade);
        railA = since >= 0 ? Ease.Smooth(since / fade) : Maths.Toward(railA, 0, Time.Delta / fade);
        if (railA == was) return;
        foreach (var rail in rails) (rail.Enabled, rail.Color) = (railA > INVISIBLE, Color.White.WithAlpha(railA));
    }
}
