using System.Globalization;

namespace Tarnwel;

/// <summary>
/// The entries of the developers' row of buttons. The deck hands each of them to its host, who decides what it looks like and
/// where it goes.
/// </summary>
public static partial class CheatDeck
{
    /// <summary>Takes an entry of the deck.</summary>
    /// <param name="toggle">What a click does; null for an entry that opens a menu.</param>
    /// <param name="isOn">Whether the entry's button is lit.</param>
    /// <param name="twice">What a double click does, once "toggle" has run for each of its clicks.</param>
    /// <param name="deep">Whether the switch of the double click is on, which gives the button another colour.</param>
    /// <param name="wheel">Called with 1 when the wheel turns up, and with −1 when it turns down.</param>
    /// <param name="labeled">Whether the menu's items show their tips beside them.</param>
    public delegate void Slot(Action<UiObject, Color> icon, Action toggle, Func<bool> isOn, string tip, Action twice = null,
        Func<bool> deep = null, Color? tint = null, Item[] menu = null, Action<int> wheel = null, bool labeled = false);

    /// <summary>An item of a menu. With Keep, choosing it leaves the menu open.</summary>
    public record struct Item(Action<UiObject, Color> Icon, Action Pick, Func<bool> IsOn, string Tip, Color? Tint = null,
        bool Keep = false);

    static readonly float[] SPEEDS = [2, 4, 10, 20, 40];

    static World W => World.I.Alive();

    static bool Never() => false;

    /// <summary>Hands all entries to the host, group by group.</summary>
    public static void Fill(Slot add)
    {
        FillHeroTools(add);
        FillWorld(add);
        FillLooks(add);
        FillView(add);
        FillTime(add);
        if (!World.IsSandbox)
            add(CheatIcons.Target, Sandbox.Launch, Never, "Полигон: отдельное окно для опытов", tint: CheatIcons.PASTEL_RED);
        add(CheatIcons.RobotPick, ToggleRobots, () => robots.Lives(), "Выпустить робота");
        add(CheatIcons.CreaturePick, ToggleCreatures, () => creatures.Lives(), "Выпустить тварь");
        add(CheatIcons.Pin, () => Cheats.Pinned = !Cheats.Pinned, () => Cheats.Pinned, "Закрепить панель в игре");
    }

    static void FillHeroTools(Slot add)
    {
        add(CheatIcons.Fill, FillHero, Never, "Наполнить бак (`)");
        add(CheatIcons.Drain, DrainHero, Never, "Опустошить бак");
        add(CheatIcons.Bolt, () => Cheats.InfiniteEnergy = !Cheats.InfiniteEnergy, () => Cheats.InfiniteEnergy,
            "Бесконечная энергия");
        add(CheatIcons.PayFast, () => Cheats.FastPay = !Cheats.FastPay, () => Cheats.FastPay,
            "Быстрая оплата: двойной щелчок правой заливает мачту разом");
        add(CheatIcons.MoveX, () => Cheats.FastMove = !Cheats.FastMove, () => Cheats.FastMove,
            "Быстрое перемещение: взять машину мышью и вести, без инерции");
        add(CheatIcons.Gauge, () => Cheats.ShowBoost = !Cheats.ShowBoost, () => Cheats.ShowBoost,
            "Полоска буста · двойным щелчком бесконечный",
            twice: () => Cheats.InfiniteBoost = !Cheats.InfiniteBoost, deep: () => Cheats.InfiniteBoost);
        add(CheatIcons.Ruler, () => Cheats.Ruler = !Cheats.Ruler, () => Cheats.Ruler, "Линейка расстояний (R)");
        add(CheatIcons.Tape, () => Cheats.Tape = !Cheats.Tape, () => Cheats.Tape, "Измеритель пикселов (M)");
        add(CheatIcons.Move, () => Cheats.Move = !Cheats.Move, () => Cheats.Move, "Отладка координат");
    }

    static void FillWorld(Slot add)
    {
        add(CheatIcons.Rainbow, SkyForge.Toggle, () => SkyForge.IsOpen, "Конструктор неба");
        add(CheatIcons.Oxygen, Oxygen, () => W is { Breathable: true }, "Включить кислород");
        add(CheatIcons.Rocket, toggle: null, () => RocketFlight.Active || RocketLanding.Active, "Ракета", menu: RocketItems());
        add(CheatIcons.Soil, toggle: null, () => Cheats.GroundTry != null, "Земля Пустошей", menu: GroundItems());
        add(CheatIcons.Cloud, toggle: null, () => Weather.I is { Held: true } || PollenHeld, "Погода",
            menu: WeatherItems(), labeled: true);
        add(CheatIcons.EyeOpen, Inspector.Toggle, () => Cheats.Inspect, "Инспектор связей (Delete)");
        add(CheatIcons.WallCams, () => Cheats.WallCams = !Cheats.WallCams, () => Cheats.WallCams,
            "Дозорные камеры: окошки на дальние стены слева и справа");
        add(CheatIcons.Pointer, toggle: null, () => Cheats.FreeBuilds || Cheats.ShowHp || Cheats.Kill,
            "Взаимодействие с миром", menu: WorldItems(), labeled: true);
        add(CheatIcons.Peace, () => Cheats.Peace = !Cheats.Peace, () => Cheats.Peace, "Мирный режим: твари не выходят");
    }

    static void FillLooks(Slot add)
    {
        add(CheatIcons.Grid, ScaleSheet.Toggle, () => ScaleSheet.Shown, "Размерный лист");
        add(PetIcon("miner"), toggle: null, () => DemoPet().Lives(), "Питомцы", menu: PetItems());
        add(WalkerIcon(WalkerKind.Legs.Id), toggle: null, Never, "Сменить шагохода", menu: WalkerItems());
    }

    static void FillView(Slot add)
    {
        foreach (float zoom in Cheats.ZOOMS)
            if (!Maths.Near(zoom, 1))
                add((at, _) => CheatIcons.ZoomMark(at, CheatIcons.ZOOM, zoom), () =>
                {
                    ZoomCore.Toggle(zoom);
                    ZoomNudgeView.Show();
                }, () => Maths.Near(ZoomCore.Base, zoom), Zoomed(zoom));
        add(CheatIcons.CleanPixel, () => Cheats.CleanPixel = !Cheats.CleanPixel, () => Cheats.CleanPixel,
            "Чистый пиксель: пиксель рисунка — ровно 4 экранных (на 4K — 8), отъезд ×2 и ×4 — ровно 2 и 1");
    }

    /// <summary>Returns the tip of the button for a zoom.</summary>
    public static string Zoomed(float zoom) => zoom switch
    {
        < 0.4f  => "Обзор 0.25: вчетверо крупнее",
        < 1     => "Обзор 0.5: вдвое крупнее",
        < 1.75f => "Обзор 1.5 — Титан: в полтора раза шире",
        < 3     => "Обзор 2 — Колосс: вдвое шире",
        _       => "Обзор 4: вчетверо шире",
    };

    static void FillTime(Slot add)
    {
        add((at, col) => (Halt.Paused ? (Action<UiObject, Color>)CheatIcons.Play : CheatIcons.Pause)(at, col),
            () => Halt.Paused = !Halt.Paused, () => Halt.Paused, "Пауза");
        foreach (float speed in SPEEDS)
            add((at, col) => CheatIcons.Speed(at, col, speed),
                () => Cheats.TimeScale = Maths.Near(Cheats.TimeScale, speed) ? 1 : speed,
                () => Maths.Near(Cheats.TimeScale, speed),
                "Перемотка x" + speed.ToString(CultureInfo.InvariantCulture) + "; колесо мыши — солнце назад и вперёд",
                tint: CheatIcons.PASTEL_BLUE, wheel: ScrubSun);
        add((at, col) => (SoundOn ? (Action<UiObject, Color>)CheatIcons.Volume : CheatIcons.VolumeOff)(at, col),
            ToggleSfx, () => !SoundOn, "Звуки: включить или выключить");
    }
}
