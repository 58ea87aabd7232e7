using Game.Tests.Explore;
using Game.Tests.Ui;
using Tarnwel;

namespace Game.Tests.Debug;

public sealed class CheatBarTests : IDisposable
{
    readonly MenuDesk desk = new();

    /// <summary>Pixels from one entry to the next, and from an entry's left edge to a point where it can be clicked.</summary>
    const int STEP = 21, INSIDE = 8;

    /// <summary>By its tip: each entry's place in the row, and its menu.</summary>
    readonly Dictionary<string, (int At, CheatDeck.Item[] Menu)> entries = [];

    public CheatBarTests()
    {
        CheatDeck.Fill((_, _, _, tip, _, _, _, menu, _, _) => entries[tip] = (entries.Count, menu));
        Cheats.Pinned = true;
        desk.Party.Frames(3);
    }

    public void Dispose() => desk.Dispose();

    static World W => World.I;
    static UiObject Bar => (UiObject)Scenes.Find("CheatBar").Find("deck/bar");

    UiObject Entry(string tip) =>
        Bar.Children.OfType<UiObject>().Single(o => o.Name == "cheat" && Maths.Near(o.Place.X, STEP * entries[tip].At));

    UiObject Column(string menu) =>
        Bar.Children.OfType<UiObject>().Single(o => o.Name == "menu" && Maths.Near(o.Place.X, STEP * entries[menu].At));

    UiObject Item(string menu, string tip) =>
        (UiObject)Column(menu).Children[Array.FindIndex(entries[menu].Menu, item => item.Tip == tip)];

    const string WEATHER = "Погода", WORLD = "Взаимодействие с миром", WALKERS = "Сменить шагохода", PETS = "Питомцы",
        GROUND = "Земля Пустошей";

    /// <summary>
    /// An entry; the item of its menu that is clicked next, "" for the first one, null for none; and what becomes true then.
    /// </summary>
    public static readonly TheoryData<string, string, Func<bool>> ENTRIES = new()
    {
        { "Наполнить бак (`)", null, () => W.hero.Energy > 1 },
        { "Опустошить бак", null, () => W.hero.Energy == 0 },
        { "Бесконечная энергия", null, () => Cheats.InfiniteEnergy && W.hero.Energy > 1 },
        { "Быстрая оплата: двойной щелчок правой заливает мачту разом", null, () => GameConfig.Store.fastPay },
        { "Быстрое перемещение: взять машину мышью и вести, без инерции", null, () => GameConfig.Store.fastMove },
        { "Полоска буста · двойным щелчком бесконечный", null, () => !Bar.Find("boost/empty").Get<Image>().Enabled },
        { "Линейка расстояний (R)", null, () => Cheats.Ruler },
        { "Измеритель пикселов (M)", null, () => Cheats.Tape },
        { "Отладка координат", null, () => Cheats.Move },
        { "Включить кислород", null, () => W.Breathable },
        { "Дозорные камеры: окошки на дальние стены слева и справа", null, () => Cheats.WallCams },
        { "Мирный режим: твари не выходят", null, () => Cheats.Peace },
        { "Обзор 2 — Колосс: вдвое шире", null, () => ZoomCore.Base == 2 },
        { "Чистый пиксель: пиксель рисунка — ровно 4 экранных (на 4K — 8), отъезд ×2 и ×4 — ровно 2 и 1", null, () => Cheats.CleanPixel },
        { "Пауза", null, () => Halt.Paused },
        { "Перемотка x4; колесо мыши — солнце назад и вперёд", null, () => Cheats.TimeScale == 4 },
        { "Звуки: включить или выключить", null, () => !GameConfig.I.sounds.SfxOn },
        { "Закрепить панель в игре", null, () => !Bar.ActiveInTree },
        { "Ракета", "Взлёт ракеты", () => RocketFlight.Active },
        { "Ракета", "Посадка ракеты", () => RocketLanding.Active },
        { "Ракета", "Возрождение", () => Respawn.I.Lives() },
        { GROUND, "F17 — с ракушками", () => Cheats.GroundTry == "ground_f17" },
        { WEATHER, "Кислотный дождь", () => Weather.I is { Now: Weather.Phase.Rain, Kind: Weather.RainKind.Acid, Held: true } },
        { WEATHER, "Ураган", () => Weather.I.Now == Weather.Phase.Hurricane },
        { WEATHER, "Алмазная пыль", () => Weather.I.DiamondHeld },
        { WEATHER, "Штиль", () => Weather.I.LullHeld },
        { WEATHER, "Пыльца", () => W.PollenFalling },
        { WEATHER, "Красный туман", () => Fog.I is { On: true, Red: true } },
        { WEATHER, "Северное сияние", () => Aurora.I.WantsClear },
        { WORLD, "Убить (K)", () => Cheats.Kill },
        { WORLD, "Построить стену (Shift+W)", () => W.Walls.Exists(wall => wall.Solid) },
        { WORLD, "Железо (I)", () => OreShard.All.Count > 0 },
        { WORLD, "Планка", () => LostPlanks.All.Count > 0 },
        { WORLD, "Рюкзак +1", () => W.hero.PackShape == PackShape.Tests[1] },
        { WORLD, "Полные заводы", () => Cheats.FreeBuilds },
        // A party begins with as many spare bodies as there can be; one more, and the count starts again at 0.
        { WORLD, "Тела +1", () => W.SpareBodies == 0 },
        { WORLD, "Полоски жизней (L)", () => Cheats.ShowHp },
        { PETS, "", () => CheatDeck.DemoPet() is PetMiner },
        { WALKERS, "Паук", () => W.hero.Kind == WalkerKind.Spider },
        { WALKERS, "Титан", () => TitanField.SeatIn(0) },
    };

    [Theory]
    [MemberData(nameof(ENTRIES))]
    public void AClickDoesWhatTheEntrySays(string entry, string item, Func<bool> done)
    {
        W.hero.Energy = 1;
        Assert.False(done());
        desk.Click(Entry(entry), right: INSIDE);
        if (item == "") item = entries[entry].Menu[0].Tip;
        if (item != null) desk.Click(Item(entry, item), right: INSIDE);
        desk.Party.Until(done, 5);
    }

    [Fact]
    public void ItMakesRoomForALongDayLine()
    {
        (W.Day, W.hud.Played) = (104, 12 * 3600);
        desk.Party.Frames(3);
        Span<Vector2> corners = stackalloc Vector2[4];
        Bar.Corners(corners);
        Assert.InRange(W.hud.DayLineEnd, 250, corners[0].X / Bar.Canvas.ScaleFactor);

        // A larger bar doesn't leave the screen for that.
        foreach (float scale in (float[])[1.2f, 1.5f])
        {
            GameConfig.I.game.cheatScale = scale;
            desk.Party.Frames(2);
        }
        Bar.Corners(corners);
        Assert.InRange(corners[2].X, 0, Display.Width);
    }

    [Fact]
    public void AMenuShowsHowManySpareBodiesAreLeftWhenItOpens()
    {
        var all = Opened();
        W.SpareBodies = 1;
        Assert.NotEqual(all, Opened());

        // Opens and closes the menu; returns what the item's icon consisted of.
        Sprite[] Opened()
        {
            desk.Click(Entry(WORLD), right: INSIDE);
            desk.Party.Frames(2);
            Sprite[] shown = [.. Item(WORLD, "Тела +1").Find("icon").Children.Select(part => part.Get<Image>().Sprite)];
            desk.Click(Entry(WORLD), right: INSIDE);
            return shown;
        }
    }

    [Fact]
    public void ASettingForCleanPixelsThatIsChangedOverrulesTheButton()
    {
        Cheats.CleanPixel = true;
        foreach (float on in (float[])[1, 0, 1])
        {
            GameConfig.I.game.cleanPixel = on;
            desk.Party.Frames();
            Assert.Equal(on == 1, Cheats.CleanPixel);
        }
    }

    [Fact]
    public void NorthernLightsCanBeCalledOffWhileTheyWaitForCalmWeather()
    {
        CheatDeck.Sky(Weather.Phase.Storm, Weather.RainKind.Water);
        desk.Party.Seconds(30);
        var lights = entries[WEATHER].Menu.First(item => item.Tip == "Северное сияние");
        foreach (bool called in (bool[])[true, false])
        {
            lights.Pick();
            desk.Party.Seconds(1);
            Assert.Equal((called, false, called), (lights.IsOn(), Aurora.I.On, Aurora.I.WantsClear));
        }
    }

    /// <summary>A hero who flew off would still count as inside the room or the portal when he comes down beside the base.</summary>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void NobodyFliesOutOfASecretRoomOrAPortal(bool portal)
    {
        if (portal) OutpostTrip.Begin(W.MakeOutpost(W.hero.X, side: 1, built: true), W.hero);
        else new Explorer(desk.Party).PassDoor(Scenes.First<SecretCabin>().Guests);
        Assert.False(World.InWorld(seat: 0));
        foreach (var item in entries["Ракета"].Menu)
            if (item.Tip is "Взлёт ракеты" or "Сразу на платформу" or "Возрождение") item.Pick();
        desk.Party.Frames(2);
        Assert.False(RocketFlight.Active || Respawn.I.Lives());
    }

    /// <summary>
    /// Whoever has left a portal is a creature for some seconds. If the key let the pilot out, his hidden walker would drive along.
    /// </summary>
    [Fact]
    public void NobodyClimbsOutWhileAPortalHasMadeHimACreature()
    {
        (GameConfig.I.outpost.tripTime, GameConfig.I.outpost.darkHold) = (2.5f, 0);
        OutpostTrip.Begin(W.MakeOutpost(W.hero.X, side: 1, built: true), W.hero);
        desk.Party.Until(() => !W.hero.Held, 10);
        desk.Press(Key.Home);
        Assert.False(Astronaut.Active);
        desk.Party.Until(static () => World.InWorld(seat: 0), 10);
        desk.Press(Key.Home);
        Assert.True(Astronaut.Active);
    }

    /// <summary>A hero revived there would never wake in the rocket, nor ever land in the pod.</summary>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void NobodyIsRevivedOnHisWayUpOrDown(bool down)
    {
        if (down) ShuttleDrop.FromSpace(W, resetTower: false);
        else RocketFlight.Launch();
        desk.Party.Seconds(1);
        entries["Ракета"].Menu.First(item => item.Tip == "Возрождение").Pick();
        desk.Party.Seconds(1);
        Assert.Equal((!down, down, false), (RocketFlight.Active, ShuttleDrop.Active, Respawn.I.Lives()));
    }

    /// <summary>A player's keys would steer both of his bodies, and creatures could kill the one on the ground.</summary>
    [Theory]
    [InlineData("on foot", true)]
    [InlineData("wrecked", true)]
    [InlineData("dying", false)]
    [InlineData("falling", false)]
    public void NobodyIsOnThePlatformAndOnTheGround(string first, bool flies)
    {
        if (first == "on foot") AstroEscape.ExitWalker(W);
        else if (first == "wrecked") Break(Protagonist.Life.Crawling);
        else if (first == "dying") Respawn.Begin(W, seat: 0, direct: false);
        else ShuttleDrop.FromSpace(W, resetTower: false);
        desk.Party.Seconds(0.5f);
        entries["Ракета"].Menu.First(item => item.Tip == "Сразу на платформу").Pick();
        desk.Party.Frames(2);
        Assert.Equal((flies, false), (RocketFlight.Active, RocketFlight.Active && (Astronaut.Active || !W.hero.IsWhole)));
    }

    /// <summary>Strikes the hero in the open until he is in this state.</summary>
    void Break(Protagonist.Life until)
    {
        W.hero.X = W.HomeX + 700;
        for (int i = 0; i < 20 && W.hero.Status != until; i++)
        {
            W.hero.Energy = 0;
            W.hero.HitByEnemy(grams: 1);
            desk.Party.Seconds(0.5f);
        }
        Assert.Equal(until, W.hero.Status);
    }

    /// <summary>
    /// Once he has his new body, he would steer it and the titan by the same keys. The backpack workshop's arm would reach after his
    /// walker, which follows the titan. A dying titan would blow up with him.
    /// </summary>
    [Theory]
    [InlineData("dead")]
    [InlineData("waking")]
    [InlineData("falling")]
    [InlineData("in a scene")]
    [InlineData("beside the dying titan")]
    public void NobodyGetsTheTitanWhoCannotSteerHisWalker(string hero)
    {
        if (hero == "beside the dying titan")
        {
            TitanField.Spawn(W, W.HomeX + 500);
            TitanField.I.Resume(W.HomeX + 500, face: 1, pilot: false, hp: 0);
        }
        else if (hero == "dead") Break(Protagonist.Life.Dead);
        else if (hero == "waking") Respawn.Begin(W, seat: 0, direct: false);
        else if (hero == "falling") ShuttleDrop.FromSpace(W, resetTower: false);
        else W.hero.BeginCutscene(W.hero.X, faceAt: 1);
        desk.Party.Frames(2);
        CheatDeck.BoardTitan();
        Assert.False(TitanField.Busy);
    }

    /// <summary>
    /// He comes in his walker and can steer it. Out of a scene he doesn't come: the backpack workshop's arm would reach after him for
    /// minutes. Nor does he from space: the view would leave him, and his walker the rocket.
    /// </summary>
    [Theory]
    [InlineData("on foot", true)]
    [InlineData("in the titan", true)]
    [InlineData("in the colossus", true)]
    [InlineData("in a scene", false)]
    [InlineData("in space", false)]
    public void ThePlayerIsTakenToTheLift(string from, bool comes)
    {
        if (from == "on foot") AstroEscape.ExitWalker(W);
        else if (from == "in the titan") CheatDeck.BoardTitan();
        else if (from == "in the colossus") ColossusField.Spawn(W, W.HomeX + 300).SeatAll();
        else if (from == "in a scene") W.hero.BeginCutscene(W.hero.X, faceAt: 1);
        else RocketFlight.Platform();
        desk.Party.Seconds(1);
        entries["Ракета"].Menu.First(item => item.Tip == "К лифту ракеты").Pick();
        desk.Party.Seconds(1);
        const float BEFORE_LIFT = 150;
        Assert.Equal(comes, Math.Abs(W.RocketBuild.AxisX + RocketGear.LIFT_X - BEFORE_LIFT - W.hero.X) < 10);
        if (comes) Assert.True(W.Player == W.hero && W.hero.Steered);
    }

    [Fact]
    public void ThingsFallInFrontOfThePlayerAndNotOfTheWalkerThatHeHasLeft()
    {
        CheatDeck.BoardTitan();
        W.Player.X = W.HomeX + 3000;
        desk.Party.Seconds(1);
        CheatDeck.DropShard();
        CheatDeck.DropPlank();
        Assert.All([OreShard.All[0].X, LostPlanks.All[0].X], x => Assert.InRange(Math.Abs(x - W.Player.X), 1, 50));
    }

    /// <summary>Nobody could walk after such a return, and the party would never be saved again.</summary>
    [Fact]
    public void ALostPartyStaysLost()
    {
        W.SpareBodies = 0;
        Break(Protagonist.Life.Dead);
        desk.Party.Until(() => W.GameOver, 30);
        foreach (var item in entries["Ракета"].Menu)
            if (item.Tip is "Взлёт ракеты" or "Сразу на платформу" or "Возрождение") item.Pick();
        desk.Party.Seconds(1);
        Assert.False(RocketFlight.Active || Respawn.I.Lives());
    }

    /// <summary>A click on the pin hides the bar in the same frame, so that the pin can't see itself change.</summary>
    [Fact]
    public void ThePinIsLitWheneverTheBarIsBack()
    {
        var pin = Entry("Закрепить панель в игре");
        desk.Click(pin, right: INSIDE);
        Assert.False(Bar.ActiveInTree);
        desk.Press(Key.P);
        Assert.Equal((true, CheatIcons.ACCENT), (Bar.ActiveInTree, pin.Get<Outline>().Color));
    }

    [Fact]
    public void AMenuClosesAfterAChoiceUnlessItIsKept()
    {
        var (weather, world) = (Column(WEATHER), Column(WORLD));
        desk.Click(Entry(WEATHER), right: INSIDE);
        Assert.True(weather.Active);
        desk.Click(Entry(WORLD), right: INSIDE);
        Assert.Equal((false, true), (weather.Active, world.Active));
        desk.Click(Item(WORLD, "Планка"), right: INSIDE);
        Assert.True(world.Active);
        // The menu closes with the bar. Two presses of a key hide and show the bar: P unpins it, and O leads to the players'
        // game.
        foreach (var key in (Key[])[Key.P, Key.O])
        {
            desk.Press(key, key);
            Assert.Equal((true, false), (Bar.ActiveInTree, world.Active));
            desk.Click(Entry(WORLD), right: INSIDE);
        }
        // A click beside the menu.
        desk.Point(new(30, 30), down: true);
        desk.Point(new(30, 30));
        Assert.False(world.Active);

        // Pressed on the menu, let go on its third item.
        desk.Point(Entry(WEATHER).Position + new Vector2(INSIDE, 0));
        desk.Point(Entry(WEATHER).Position + new Vector2(INSIDE, 0), down: true);
        var third = weather.Children[2].Position + new Vector2(INSIDE, 0);
        desk.Point(third, down: true);
        desk.Point(third);
        Assert.Equal((Weather.Phase.Rain, false), (Weather.I.Now, weather.Active));
    }

    [Theory]
    [InlineData(Key.R, nameof(Cheats.Ruler))]
    [InlineData(Key.M, nameof(Cheats.Tape))]
    [InlineData(Key.K, nameof(Cheats.Kill))]
    [InlineData(Key.L, nameof(Cheats.ShowHp))]
    [InlineData(Key.C, nameof(Cheats.WallCams))]
    public void ReleaseModeTakesBarAndKeysAway(Key key, string cheat)
    {
        // The bar is 29 pixels high and lies 7 below the screen's upper edge, before cheatDrop moves it.
        const float BAR_END = 36;
        var flag = typeof(Cheats).GetField(cheat);
        desk.Press(key);
        float end = BAR_END + GameConfig.I.game.cheatDrop;
        Assert.Equal((true, true, end), (flag.GetValue(null), CheatBar.Shown, CheatBar.ButtonsBottom));
        desk.Press(key);
        ReleaseMode.Toggle();
        desk.Party.Frames(2);
        desk.Press(key);
        Assert.Equal((false, false, 0f, false), (flag.GetValue(null), CheatBar.Shown, CheatBar.Bottom, Bar.ActiveInTree));
    }

    [Fact]
    public void AShortPressRaisesAWallAndALongOneBreaksIt()
    {
        desk.Chord(Key.LeftShift, Key.W, 0.3f);
        Assert.Contains(W.Walls, wall => wall.Solid);
        // A wall breaks after a second.
        desk.Chord(Key.LeftShift, Key.W, 1.3f);
        Assert.DoesNotContain(W.Walls, wall => wall.Solid);
    }

    [Fact]
    public void AWalkerThatItsPilotHasLeftChangesItsKindWhereItStands()
    {
        AstroEscape.ExitWalker(W);
        desk.Party.Until(() => Astronaut.Out, 10);
        CheatDeck.SetWalker(WalkerKind.Spider);
        desk.Party.Frames(2);
        Assert.Same(Tex.Frames(WalkerKind.Spider.Sheet.Board)[0], ParkedWalker.I.Sprite.Sprite);
    }

    [Fact]
    public void AWalkerThatIsAwayStaysUnseenWhenItsKindChanges()
    {
        RocketFlight.Platform();
        desk.Party.Seconds(1);
        CheatDeck.SetWalker(WalkerKind.Spider);
        desk.Party.Frames(2);
        Assert.Equal((WalkerKind.Spider, false), (W.hero.Kind, W.hero.Picture.Enabled));
    }

    [Fact]
    public void APinnedBarCostsNoMemory()
    {
        Halt.Paused = true;
        desk.AssertCostsNoMemory();
    }

    [Theory]
    [InlineData("Выпустить робота", "Строитель")]
    [InlineData("Выпустить тварь", "Пиявка")]
    public void WhatIsPickedAppearsInTheWorld(string entry, string pick)
    {
        int before = W.Robots.Count + W.Enemies.Count;
        var list = Open();
        desk.Click(list.GetAll<Label>().First(text => text.Text == pick).Box, right: 3, up: -3);
        desk.Party.Until(() => W.Robots.Count + W.Enemies.Count > before, 2);
        Assert.NotNull(Open());
        Assert.Null(Open());

        // Clicks the entry, which opens its list, or closes it if it is open. Returns the open list, or null.
        SceneObject Open()
        {
            desk.Click(Entry(entry), right: INSIDE);
            desk.Party.Frames(3);
            return Scenes.Find("CheatBar").Find("pickerShade");
        }
    }
}
