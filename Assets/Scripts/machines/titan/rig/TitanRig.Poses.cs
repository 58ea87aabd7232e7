namespace Tarnwel;

// Shows one picture of a movement on all layers of the body. "frames" are the layers' renderers; f and k number the pictures.
public partial class TitanRig
{
    /// <summary>Height of each layer's pivot in all acts but stomp and fold, which have their own.</summary>
    static readonly float[] BOTTOM =
        [TitanData.FarBottom, TitanData.FarLegBottom, TitanData.TorsoBottom, TitanData.NearLegBottom, TitanData.NearBottom];

    /// <summary>Pixels by which a shot throws the body back, and the gun beyond that.</summary>
    const float ROCK = 2.5f, RECOIL = 9;

    /// <summary>Seconds in which a shot throws the gun back, and in which it swings home.</summary>
    const float RECOIL_BACK = 0.035f, RECOIL_HOME = 0.4f;

    /// <summary>Depth by which the mortar lies in front of the torso, whose sorting order it shares.</summary>
    const float MORTAR_Z = -0.02f;

    /// <summary>Pictures of each movement, by layer and frame.</summary>
    Sprite[][] idle, walk, start, stomp, fold;

    /// <summary>Pictures of the movement that ends a walk, by stop point, layer and frame.</summary>
    Sprite[][][] stops;
    Sprite[] mortarFrames;

    /// <summary>
    /// By the torso's picture: pixels by which the mortar is lifted, and by which its tubes, which lag behind, are then too high
    /// (1) or too low (−1).
    /// </summary>
    readonly Dictionary<Sprite, (int Lift, int Lag)> mortarAt = [];

    /// <summary>Shift of the eye, by the torso's picture.</summary>
    readonly Dictionary<Sprite, (int X, int Y)> eyeAt = [];

    /// <summary>
    /// Ends of the sole on the ground in pixels ahead of the titan, by a leg's picture; TitanFeetData.Air while the foot is up.
    /// </summary>
    readonly Dictionary<Sprite, (short From, short To)> footAt = [];

    /// <summary>Pixels by which the gun is from its place at rest, without the recoil.</summary>
    float lastGx, lastGy;

    /// <summary>Pixels by which the mortar's tubes are from their place at rest.</summary>
    Vector2 mortarShift;

    /// <summary>Shows frame k of folding up for the shaft; below 0 the titan stands unfolded.</summary>
    public void ShowFold(int k)
    {
        folded = k >= 0;
        gun.Enabled = fist.Enabled = Shown && !folded;
        if (!folded)
        {
            Park();
            return;
        }
        (salvoT, mortarAngle) = (-1, 0);
        for (int i = 0; i < frames.Length; i++) Lay(i, fold, k, x: 0, TitanData.FoldBottom[i]);
        PlaceMortar();
    }

    void LoadPoses()
    {
        Tex.Warm(Tex.TITAN);
        (idle, start, stomp) = (Act("idle"), Act("start"), Act("stomp"));
        (walk, fold) = (Act("walk0", "walk1"), Act("fold0", "fold1"));
        stops = [Act("stop0"), Act("stop16"), Act("stop32"), Act("stop48")];
        mortarFrames = Tex.Frames("titan_salvo_mortar");
        foreach (string act in LIT_ACTS)
        {
            Pair(mortarAt, SheetOf(act, TORSO), TitanMortarData.Shift[act]);
            Pair(eyeAt, SheetOf(act, TORSO), TitanEyeData.Shift[act]);
            Pair(footAt, SheetOf(act, FAR_LEG), TitanFeetData.Contact[SheetOf(act, FAR_LEG)]);
            Pair(footAt, SheetOf(act, NEAR_LEG), TitanFeetData.Contact[SheetOf(act, NEAR_LEG)]);
        }
    }

    static string SheetOf(string act, int layer) => $"{TitanData.Prefix}_{act}_{LAYERS[layer]}";

    static Sprite[][] Act(params string[] parts) =>
        [.. LAYERS.Select((_, layer) => parts.SelectMany(part => Tex.Frames(SheetOf(part, layer))).ToArray())];

    /// <summary>Gives each picture of a sheet its two numbers from a table, which holds a pair for each frame.</summary>
    static void Pair<T>(Dictionary<Sprite, (T, T)> pairs, string sheet, T[] table)
    {
        var pictures = Tex.Maybe(sheet) ?? [];
        for (int i = 0; i < pictures.Length && 2 * i + 1 < table.Length; i++)
            pairs[pictures[i]] = (table[2 * i], table[2 * i + 1]);
    }

    void ShowIdle()
    {
        int f = (int)(t * TitanData.IdleFps) % TitanData.Idle;
        Show(idle, f, TitanData.IdleGunX[f], TitanData.IdleGunY[f], legs: 0);
    }

    void ShowStart(int f) => Show(start, f, TitanData.StartGunX[f], TitanData.StartGunY[f], TitanData.StartLegs[f] - travel);

    /// <summary>
    /// Shows the walk. The body moves on while a frame shows, and the legs are shifted against that, so that a planted foot
    /// stays still.
    /// </summary>
    void ShowWalk()
    {
        int f = NearestWalkFrame % TitanData.Walk;
        if (State == Motion.Walk && f != shown)
        {
            WalkStomps(shown, f);
            shown = f;
        }
        Show(walk, f, TitanData.WalkGunX[f], TitanData.WalkGunY[f], (NearestWalkFrame - walkF) * Step);
    }

    void ShowStomp(int f)
    {
        float body = TitanData.StompBody[f];
        for (int i = 0; i < frames.Length; i++) Lay(i, stomp, f, body, TitanData.StompBottom[i]);
        Finish(body + TitanData.StompGunX[f], TitanData.StompGunY[f], kick: 0);
    }

    /// <summary>
    /// Shows frame f of an act, with the gun gx and gy pixels from its place, and the legs "legs" pixels ahead of the body.
    /// </summary>
    void Show(Sprite[][] act, int f, float gx, float gy, float legs)
    {
        float recoil = Recoil();
        for (int i = 0; i < frames.Length; i++) Lay(i, act, f, i is FAR_LEG or NEAR_LEG ? legs : -ROCK * recoil, BOTTOM[i]);
        Finish(gx, gy, (ROCK + RECOIL) * recoil);
    }

    /// <summary>Places what follows an unfolded body: gun, fist and mortar, and lets the feet tread on things.</summary>
    void Finish(float gx, float gy, float kick)
    {
        (lastGx, lastGy) = (gx, gy);
        Place(gun, gx - kick, gy + TitanData.GunBottom);
        Place(fist, gx - kick, gy + TitanData.FistBottom);
        PlaceMortar();
        Feet();
    }

    /// <summary>Returns the recoil: 1 at the end of the kick, then a damped swing back to 0.</summary>
    float Recoil()
    {
        if (cannonT < RECOIL_BACK) return Math.Max(0, cannonT) / RECOIL_BACK;
        float home = (cannonT - RECOIL_BACK) / RECOIL_HOME;
        return home >= 1 ? 0 : (1 - home) * Maths.Exp(-3.2f * home) * Maths.Cos(1.2f * MathF.PI * home);
    }

    void PlaceMortar()
    {
        if (mortarFrames is not { Length: > 0 }) return;
        var (lift, lag) = frames[TORSO].Sprite is { } torso ? mortarAt.GetValueOrDefault(torso) : default;
        float x = frames[TORSO].Object.LocalPosition.X * Facing;
        int frame = mortarAngle * TitanMortarData.Lags + Math.Clamp(lag + 1, 0, TitanMortarData.Lags - 1);
        mortar.Sprite = mortarFrames[Math.Min(frame, mortarFrames.Length - 1)];
        Place(mortar, x + TitanMortarData.CenterX, lift + TitanMortarData.Bottom);
        mortar.Object.LocalZ = MORTAR_Z;
        mortarShift = new(x, lift + lag);
    }

    void Lay(int layer, Sprite[][] act, int f, float x, float y)
    {
        if (act[layer].Length > 0) frames[layer].Sprite = act[layer][Math.Min(f, act[layer].Length - 1)];
        Place(frames[layer], x, y);
    }

    void Place(SpriteRenderer layer, float ahead, float up) =>
        (layer.Object.LocalPosition, layer.FlipX) = (new(ahead * Facing, up), Facing < 0);
}
