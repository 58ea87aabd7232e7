namespace Tarnwel;

// The menus that drop down from the deck.
public static partial class CheatDeck
{
    /// <summary>Marks items that leave their menu open when they are chosen.</summary>
    public static Item[] Kept(Item[] items)
    {
        foreach (ref var item in items.AsSpan()) item.Keep = true;
        return items;
    }

    static Item[] RocketItems() =>
    [
        new(CheatIcons.Rocket,  Up(RocketFlight.Launch),   () => RocketFlight.Active,  "Взлёт ракеты"),
        new(CheatIcons.PourIn,  RocketLanding.Launch,      () => RocketLanding.Active, "Посадка ракеты"),
        new(CheatIcons.Horizon, Up(RocketFlight.Platform), () => RocketFlight.Active,  "Сразу на платформу"),
        new(CheatIcons.Gate,    ToLift,                    Never,                      "К лифту ракеты"),
        new(CheatIcons.Restart, Up(Revive),                () => Respawn.I.Lives(),    "Возрождение"),
        new(CheatIcons.Rocket,  () => W?.HeavyFlyby(),     Never,                      "Пролёт тяжёлого дрона", Keep: true),
    ];

    /// <summary>Returns an action that takes players into space, unless one of them is busy.</summary>
    static Action Up(Action go) => () =>
    {
        if (!Busy(seat: 0) && !Busy(seat: 1)) go();
    };

    /// <summary>
    /// Whether a player is in a secret place or a portal, which would still hold him after a flight, or is <see cref="Gone"/>.
    /// </summary>
    static bool Busy(int seat) => Secrets.SeatInside(seat) || OutpostTrip.SeatAway(seat) || Gone(seat);

    /// <summary>
    /// Whether a player waits for a new body or falls in a pod, and would then be in two places. In a lost party everybody is gone:
    /// nobody could walk after a return.
    /// </summary>
    static bool Gone(int seat) => W is { GameOver: true } || Respawn.Of(seat) != null || ShuttleDrop.Of(seat) != null;

    /// <summary>
    /// Puts the first player in front of the rocket's lift, in his walker. Nothing happens while he is in space or without a body,
    /// nor while a scene leads him. It would go on without him, and hold him for minutes: the backpack workshop's arm reaches after
    /// him across the map.
    /// </summary>
    static void ToLift()
    {
        if (W is not { } w || w.hero.Alive() is not { InCutscene: false }) return;
        if (Gone(seat: 0) || World.InOrbit(seat: 0) || RocketLanding.Active) return;
        FreeHero();
        w.LeaveMachine();
        w.SeatPilot(seat: 0);
        RocketDock.Demo();
    }

    /// <summary>
    /// Lets the first player out of a secret room, out of a portal, and off the rocket's gangway and the colossus's lift, which would
    /// hold him there or take him back.
    /// </summary>
    internal static void FreeHero()
    {
        SecretGuests.PutOut(seat: 0);
        OutpostTrip.Of(seat: 0)?.Object.DiscardNow();
        RocketDock.LeaveBehind(seat: 0);
        if (W?.hero.Alive() is { } hero) ColossusRig.CheatLeave(hero);
    }

    static void Revive()
    {
        // Somebody on his way up in the rocket would never wake.
        if (W is not { } w || RocketFlight.Active && !PlatformVisit.SeatOn(0)) return;
        TitanField.I.Alive()?.CheatLeave(seat: 0);
        ColossusField.CheatLeave(w.hero);
        Respawn.Begin(w, seat: 0, direct: false);
    }

    static Item[] GroundItems() =>
    [
        Ground(null,         "Наша"),
        Ground("ground_f17", "F17 — с ракушками"),
        Ground("ground_f16", "F16 — спокойная"),
        Ground("ground_f15", "F15 — пёстрая"),
    ];

    static Item Ground(string sheet, string tip) =>
        new(CheatIcons.Soil, () => W?.TryGround(sheet), () => Cheats.GroundTry == sheet, tip);

    static Item[] WeatherItems() =>
    [
        new(CheatIcons.Sun, () => Sky(Weather.Phase.Clear, Weather.RainKind.Water),
            () => Weather.I is { Held: false } && !PollenHeld, "Ясно — погода по расписанию"),
        Force(CheatIcons.Overcast, "Облачно", Weather.Phase.Overcast),
        Rainy("Дождь",           Weather.RainKind.Water, CheatIcons.PASTEL_BLUE),
        Rainy("Кислотный дождь", Weather.RainKind.Acid,  CheatIcons.PASTEL_GREEN),
        Rainy("Кровавый дождь",  Weather.RainKind.Blood, CheatIcons.PASTEL_RED),
        Force(CheatIcons.Storm,     "Гроза",         Weather.Phase.Storm),
        Force(CheatIcons.Hurricane, "Ураган",        Weather.Phase.Hurricane),
        Force(CheatIcons.Snowflake, "Снегопад",      Weather.Phase.Snow),
        Force(CheatIcons.Storm,     "Снежная гроза", Weather.Phase.SnowStorm, CheatIcons.PASTEL_BLUE),
        Force(CheatIcons.Hurricane, "Метель",        Weather.Phase.Blizzard,  CheatIcons.PASTEL_BLUE),
        new(CheatIcons.Snowflake, () => Weather.I.Alive()?.HoldDiamond(!Weather.I.DiamondHeld),
            () => Weather.I is { DiamondHeld: true }, "Алмазная пыль", CheatIcons.PASTEL_VIOLET),
        new(CheatIcons.Lull, () => Weather.I.Alive()?.HoldLull(!Weather.I.LullHeld),
            () => Weather.I is { LullHeld: true }, "Штиль", CheatIcons.PASTEL_BLUE),
        new(CheatIcons.Pollen, Pollen, () => PollenHeld, "Пыльца", CheatIcons.PASTEL_VIOLET),
        new(CheatIcons.Overcast, () => FogNow(red: false), () => Fog.I is { On: true, Red: false }, "Туман"),
        new(CheatIcons.Overcast, () => FogNow(red: true), () => Fog.I is { On: true, Red: true },
            "Красный туман", CheatIcons.PASTEL_RED),
        new(CheatIcons.Chroma, ToggleAurora, () => Aurora.I is { WantsClear: true }, "Северное сияние", CheatIcons.PASTEL_GREEN),
    ];

    static Item Force(Action<UiObject, Color> icon, string tip, Weather.Phase phase, Color? tint = null) =>
        new(icon, () => Sky(phase, Weather.RainKind.Water), () => Held(phase), tip, tint);

    static Item Rainy(string tip, Weather.RainKind kind, Color tint) =>
        new(CheatIcons.Rain, () => Sky(Weather.Phase.Rain, kind), () => Held(Weather.Phase.Rain, kind), tip, tint);

    static void ToggleAurora()
    {
        if (Aurora.I.Alive() is not { } aurora) return;
        // The lights may still wait for the weather to become calm.
        if (aurora.WantsClear) aurora.End();
        else aurora.Begin();
    }

    static Item[] WorldItems() => Kept(
    [
        new(CheatIcons.Skull, () => Cheats.Kill = !Cheats.Kill, () => Cheats.Kill, "Убить (K)", CheatIcons.PASTEL_RED),
        new(CheatIcons.BrickWall, RaiseWall, Never, "Построить стену (Shift+W)", CheatIcons.PASTEL_GREEN),
        new(CheatIcons.BrickWall, BreakWall, Never, "Обрушить стену (держать Shift+W)", CheatIcons.PASTEL_RED),
        new(CheatIcons.Shard, DropShard, Never, "Железо (I)"),
        new(CheatIcons.Plank, DropPlank, Never, "Планка"),
        new(CheatIcons.Backpack, NextPack, Never, "Рюкзак +1"),
        new(CheatIcons.Rocket, () => W?.RushRocketParts(), Never, "Части ракеты"),
        new(CheatIcons.Gate, () => Cheats.FreeBuilds = !Cheats.FreeBuilds, () => Cheats.FreeBuilds, "Полные заводы"),
        // SkipHalfDay skips ten seconds, as the tip says, and not half a day.
        new(CheatIcons.Sun, () => W?.SkipHalfDay(), Never, "+10 секунд"),
        new((at, _) => CheatIcons.Bodies(at, W?.SpareBodies ?? Respawn.BODIES), CycleBodies, Never, "Тела +1"),
        new(CheatIcons.BarsDecreasing, () => Cheats.ShowHp = !Cheats.ShowHp, () => Cheats.ShowHp, "Полоски жизней (L)"),
    ]);

    const string NOT_DRAWN = ": ещё не нарисован";

    static Action<UiObject, Color> WalkerIcon(string id) =>
        RobotAvatar.Icon(RobotAvatar.WalkerKey(id), RobotAvatar.WalkerSprite(id));

    static Action<UiObject, Color> PetIcon(string key) =>
        RobotAvatar.Icon(RobotAvatar.PetKey(key), RobotAvatar.PetSprite(key));

    static Item NotDrawn(string key, string name) => new(RobotAvatar.Icon(key, null), () => { }, Never, name + NOT_DRAWN);

    public static Item[] WalkerItems() =>
    [
        .. WalkerKind.Names.Select(name => Array.Find(WalkerKind.All, kind => kind.Id == name.Id) is { } kind
            ? new(WalkerIcon(name.Id), () => SetWalker(kind), () => W?.hero.Alive()?.Kind == kind, name.Title)
            : NotDrawn(RobotAvatar.WalkerKey(name.Id), name.Title)),
        new(CheatIcons.Titan, BoardTitan, () => TitanField.SeatIn(0), "Титан"),
    ];

    public static Item[] PetItems() =>
    [
        .. PetKind.All.Select(kind =>
            new Item(PetIcon(kind.Key), () => SetDemoPet(kind), () => DemoPet()?.Key == kind.Key, kind.Name)),
        .. PetHall.Keys.Where(key => PetKind.Of(key) == null).Select(key => NotDrawn(RobotAvatar.PetKey(key), PetHall.Name(key))),
    ];
}
