namespace Tarnwel;

/// <summary>
/// The sign beyond a side's first cave, in a world with the tutorial. Who drives up to the cave and turns back often enough sees it
/// light up and point on. Once he has passed one, all go dark for good.
/// </summary>
[NotSaved("посещения и вид знаков пишет обучение (TrainingSave)")]
public sealed partial class CaveSign : Entity
{
    /// <summary>Dark: hasn't lit up yet. Lit: glows. Blowing: its bulbs burst. Dead: dark for good.</summary>
    public enum State { Dark, Lit, Blowing, Dead }

    /// <summary>Frames per second of the lit and of the bursting sign.</summary>
    const float LIT_FPS = 12, BLOW_FPS = 14;

    /// <summary>Seconds in which the sign lights up.</summary>
    const float WAKE_T = 1.6f;

    /// <summary>Frame of the bursting sign in which the sparks fly; the art tool's CaveSignSheets paints a flare in it.</summary>
    const int BURST_FRAME = 22;

    [Party] public static readonly List<CaveSign> All = [];

    /// <summary>What a save knows of the left and the right sign, until they are made.</summary>
    [Party] static readonly (int Visits, State State)[] pending = new (int, State)[2];

    Cave cave;
    Sprite[] dark, dead, lit, blow;
    SpriteRenderer glow;

    /// <summary>Whether a player has come near the cave and not yet turned back.</summary>
    bool near;

    /// <summary>
    /// wake: how far the sign has lit up, 0 to 1. glowT, blowT: frames that the lit and the bursting sign have played.
    /// </summary>
    float wake, glowT, blowT;

    /// <summary>Whether the bulbs of the bursting sign have thrown their sparks.</summary>
    bool burst;

    public int Side { get; private set; }
    public State Now { get; private set; }

    /// <summary>How often a player has driven up to the cave and turned back.</summary>
    public int Visits { get; private set; }

    /// <summary>Whether players have turned back often enough for the sign to light up.</summary>
    bool Enough => Visits >= Maths.RoundInt(GameConfig.I.game.signVisits);

    string Where => Side < 0 ? "слева" : "справа";

    public static void Create(SceneObject stage, int side, Cave cave, float x) =>
        new SceneObject(side < 0 ? "cave_sign_left" : "cave_sign_right", stage).Add<CaveSign>().Init(side, cave, x);

    public static CaveSign Of(int side) => All.Find(sign => sign.Side == Maths.Side(side));

    /// <summary>Sets the saved state of a side's sign, also if the sign is made later.</summary>
    public static void Restore(int side, int visits, State state)
    {
        pending[side < 0 ? 0 : 1] = (visits, state);
        if (Of(side) is { } sign) sign.TakeUp();
    }

    void Init(int side, Cave by, float x)
    {
        (Side, cave) = (Maths.Side(side), by);
        string name = Object.Name;
        (dark, dead) = (Tex.Frames(name), Tex.Frames(name + "_dead"));
        (lit, blow) = (Tex.Frames(name + "_lit"), Tex.Frames(name + "_blow"));
        TakeBand(BAND_SIGN, 1);
        MakeSprite(dark, Band + L_MAIN);
        X = x;
        glow = Object.AddSprite("lights", World.UnlitMaterial, Band + L_MAIN + 1);
        All.Add(this);
        TakeUp();
    }

    protected override void OnGone() => All.Remove(this);

    /// <summary>Takes over what the save tells of this side's sign.</summary>
    void TakeUp()
    {
        (Visits, var state) = pending[Side < 0 ? 0 : 1];
        Now = state == State.Blowing ? State.Dead : state;
        // Only a sign that had lit up has burst.
        SetSheet(Now == State.Dead && Enough ? dead : dark);
        wake = Now == State.Lit ? 1 : 0;
        glow.Enabled = Now == State.Lit;
    }

    protected override void OnFrame()
    {
        if (Time.Delta <= 0 || World.I is not { } w || !w.Lives()) return;
        if (Now is State.Dark or State.Lit) Watch(w);
        if (Now == State.Blowing) Blow(Time.Delta);
        else if (Now == State.Lit) Glow(Time.Delta);
    }

    void Watch(World w)
    {
        if (!cave.Lives() || w.PlayerNear(cave.X) is not { } player) return;

        // Of two players, the one who goes past the sign matters, also while the other waits at the cave.
        if ((w.PlayerNear(Side > 0 ? World.WorldHi : World.WorldLo).X - X) * Side > 0)
        {
            EndAll();
            Log.Info("Знак за пещерой: игрок ушёл за пещеру — знаки гаснут навсегда");
            return;
        }
        var game = GameConfig.I.game;
        float toCave = (cave.X - player.X) * Side;
        if (!near) near = toCave < game.signSee;
        else if (toCave > game.signSee + game.signLeave) CountVisit();
    }

    /// <summary>
    /// Counts a player who came near and turned back in front of the cave; after enough of them, the sign lights up.
    /// </summary>
    void CountVisit()
    {
        near = false;
        Visits++;
        Log.Info($"Знак за пещерой {Where}: подъехал и повернул назад, {Visits}");
        if (Now != State.Dark || !Enough) return;
        (Now, wake, glowT) = (State.Lit, 0, 0);
        glow.Enabled = true;
        Sfx.At("cave_sign_on", X);
        Log.Info($"Знак за пещерой {Where}: загорелся");
    }

    /// <summary>Ends all signs for good: those that glow burst, the dark ones stay dark.</summary>
    public static void EndAll()
    {
        foreach (var sign in All)
        {
            if (sign.Now == State.Dark) sign.Now = State.Dead;
            if (sign.Now != State.Lit) continue;
            (sign.Now, sign.blowT, sign.burst) = (State.Blowing, 0, false);
            sign.glow.Color = Color.White;
        }
    }
}
