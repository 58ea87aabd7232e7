namespace Tarnwel;

/// <summary>
/// A plant with one glowing fruit. A walker near the top speed of a boost crushes it and gets the acid boost; a slower one only
/// rocks it. A titan that steps on it crushes it, but gets no boost. Without its fruit the plant sags and is gone.
/// </summary>
public sealed partial class AcidPlant : Entity
{
    public enum Life { Ripe, Wilting }

    /// <summary>Half the ground in pixels that a plant takes.</summary>
    public const float HALF = 24;

    /// <summary>
    /// REACH: pixels within which a hero touches the fruit. LEAP: pixels in one frame beyond which he was teleported past it.
    /// </summary>
    const float REACH = 10, LEAP = 200;

    /// <summary>Share of the wilting in which the plant sags; then it fades.</summary>
    const float SAG_SHARE = 0.85f;

    static readonly string[] SHEETS = ["acid_plant_a", "acid_plant_b", "acid_plant_c"];

    /// <summary>For each kind of plant: pixels from its middle to its fruit; negative is to the left.</summary>
    static readonly float[] FRUIT_AT = [16, -13, 12];

    [Party] public static readonly List<AcidPlant> All = [];

    /// <summary>Number of fruits that have been crushed since the world was made or loaded.</summary>
    [Party] public static int Squashed;

    /// <summary>Pixels per second of the last hero who crushed one. A titan's foot doesn't change it.</summary>
    [Party] public static float SquashSpeed;

    Life state;

    /// <summary>Seconds since the fruit was crushed.</summary>
    float wiltT;

    /// <summary>For each seat: true while its hero has rocked the fruit and is still on it.</summary>
    readonly bool[] touched = new bool[2];

    /// <summary>For each seat: pixels from the fruit to its hero in the last frame; NaN if he was absent or Aboard.</summary>
    readonly float[] lastGap = [float.NaN, float.NaN];

    public static int Variants => SHEETS.Length;
    public int Variant { get; private set; }
    public bool Crushed => state != Life.Ripe;
    public float FruitX => X + FRUIT_AT[Variant];

    static GameConfig.WorldMapCfg Cfg => GameConfig.I.worldMap;

    /// <summary>How far the plant has wilted, 0 to 1.</summary>
    float Wilted => wiltT / Math.Max(1, Math.Max(0.01f, Cfg.acidWiltSols) * World.SolLength);

    public void Init(float x, int variant)
    {
        (X, Variant) = (x, Math.Clamp(variant, 0, Variants - 1));
        TakeBand(BAND_FRONT, FRONT_SLOTS);
        if (Tex.Maybe(SHEETS[Variant]) is { } sheet) MakeSprite(sheet, Band + L_MAIN);
        MakeFruit();
        All.Add(this);
    }

    /// <summary>Pixels per second from which this hero crushes a fruit.</summary>
    public static float SpeedNeeded(Protagonist hero) => Maths.Clamp01(Cfg.acidSquashSpeed) * hero.TopSpeed;

    /// <summary>Crushes the fruits under the titan's foot, from x0 to x1. Returns how many there were.</summary>
    public static int FlattenUnder(float x0, float x1, int dir)
    {
        int before = Squashed;
        for (int i = All.Count - 1; i >= 0; i--)
        {
            var plant = All[i];
            if (plant.Lives() && !plant.Crushed && x0 <= plant.FruitX && plant.FruitX <= x1) plant.Stomp(dir);
        }
        return Squashed - before;
    }

    public AcidPlantSave Capture() => new() { x = X, variant = Variant, crushed = Crushed, wiltT = wiltT, flat = flat };

    public void Restore(AcidPlantSave s)
    {
        if (!s.crushed) return;
        // Only older versions saved a fruit that lies flat.
        (state, wiltT, flat) = (Life.Wilting, Math.Max(0, s.wiltT), s.flat && flatF != null);
        ShowWilting();
    }

    protected override void OnFrame()
    {
        if (!World.I.Lives()) return;
        if (Crushed) Wilt(Time.Delta);
        else
        {
            ShowRipe(Time.Delta);
            if (!Pass(World.I.hero, seat: 0)) Pass(Seat.Second.Hero, seat: 1);
        }
    }

    protected override void OnGone() => All.Remove(this);

    /// <summary>Lets a seat's hero rock or crush the fruit as he passes. Returns whether it is crushed.</summary>
    bool Pass(Protagonist hero, int seat)
    {
        bool here = hero.Lives() && !hero.Aboard && World.InWorld(seat);
        float before = lastGap[seat], gap = lastGap[seat] = here ? hero.X - FruitX : float.NaN;
        if (float.IsNaN(gap)) return false;
        bool crossed = (gap < 0) != (before < 0) && Math.Abs(gap - before) < LEAP;
        if (Math.Abs(gap) > REACH && !crossed) return touched[seat] = false;

        float speed = Math.Abs(hero.Vx), need = SpeedNeeded(hero);
        if (hero.Machine && speed >= need) Squash(hero, need);
        else if (!touched[seat])
        {
            (touched[seat], swayT, swayDir) = (true, 0, Maths.Side(hero.Vx));
            Log.Info($"Кислотный плод: проехали медленно — {Maths.RoundInt(speed)} из {Maths.RoundInt(need)} пикс/с, " +
                     $"плод качнулся (x {Maths.RoundInt(FruitX)})");
        }
        return Crushed;
    }

    /// <summary>Bursts the fruit under a hero, who gets its boost. need: speed that it took, for the log.</summary>
    void Squash(Protagonist hero, float need)
    {
        Burst(Maths.Side(hero.Vx));
        hero.AcidFruit(Math.Max(0, Cfg.acidBoostTime));
        SquashSpeed = Math.Abs(hero.Vx);
        Log.Info($"Кислотный плод раздавлен: x {Maths.RoundInt(FruitX)}, вид {(char)('a' + Variant)}, скорость " +
                 $"{Maths.RoundInt(SquashSpeed)} из {Maths.RoundInt(need)} пикс/с — кислотный буст на {Cfg.acidBoostTime:0.#} с");
    }

    void Stomp(int dir)
    {
        Burst(dir);
        Log.Info($"Кислотный плод раздавлен стопой Титана: x {Maths.RoundInt(FruitX)}");
    }

    void Burst(int dir)
    {
        (state, wiltT) = (Life.Wilting, 0);
        Squashed++;
        AcidSplat.Spawn(new(FruitX, 0), dir);
        Sfx.At("acid_fruit_burst", FruitX);
        ShowWilting();
    }

    void Wilt(float dt)
    {
        wiltT += dt;
        if (Wilted >= 1) Object.Discard();
        else ShowWilting();
    }
}
