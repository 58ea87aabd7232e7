using static Tarnwel.RiftSealData;

namespace Tarnwel;

/// <summary>
/// The rockfall that seals the dead rift boss's maw (its hole in the rock): cracks, pebbles, and then rock upon rock in front
/// of a rising wall. The tables of <see cref="RiftSealData"/> say when each rock falls (T0, Land), and from where to where (Sx to
/// X, Y0 to Rest).
/// </summary>
sealed partial class RiftSeal
{
    /// <summary>Sorting orders within the boss's band.</summary>
    public const int L_SEAL_BACK = 11, L_SEAL_FALL = 12, L_SEAL_ROCK = 13, L_SEAL_DUST = 14;

    /// <summary>Speed in pixels per second above which a big rock hops when it lands.</summary>
    const float BOUNCE_FROM = 160;

    /// <summary>Seconds in which a rock fades in, as if it came loose from the cliff behind it.</summary>
    const float LOOSEN_T = 0.1f;

    enum Stage { Waiting, Falling, Hopping, Landed }

    readonly RiftBoss boss;

    /// <summary>Parent of everything that goes away when the sealed picture takes its place.</summary>
    readonly SceneObject root;
    readonly Sprite[] rockFrames, backFrames;

    /// <summary>The wall that rises behind the falling rocks.</summary>
    readonly SpriteRenderer sealBack;

    /// <summary>The falling rocks; each is gone once it has landed and become part of the pile.</summary>
    readonly SpriteRenderer[] sealRocks = new SpriteRenderer[Img.Length];
    readonly Stage[] stages = new Stage[Img.Length];

    /// <summary>Seconds since the first rumble.</summary>
    float sealT;

    public bool Over => sealT >= End;
    int Side => boss.Side;

    /// <summary>Begins the rockfall; returns null if the rocks' pictures are missing.</summary>
    /// <param name="suffix">End of the names of the sheets for this end of the map.</param>
    public static RiftSeal Begin(RiftBoss boss, string suffix)
    {
        if (Tex.Maybe("rift_seal_rocks") is { Length: >= Kinds } rocks) return new(boss, suffix, rocks);
        Log.Error("Босс-Глаз: нет листа камней обвала" + RiftArt.REPAINT);
        return null;
    }

    RiftSeal(RiftBoss boss, string suffix, Sprite[] rocks)
    {
        (this.boss, root) = (boss, new SceneObject("seal", boss.Object));
        (rockFrames, backFrames) = (rocks, Tex.Maybe("rift_seal_back" + suffix));
        sealBack = Layer("seal_back", L_SEAL_BACK, sprite: null, At(Side < 0 ? RiftArt.BW - BackXL : BackX, BackBottom));
        MakePile(Tex.Maybe("rift_seal_done" + suffix));
        MakeCracks();
        sealDust = new SceneObject("SealDust", boss.Object).Add<WarlordSmoke>();
        sealDust.Init(boss.X + 130 * Side, boss.Pos.Y, width: 420, height: 240, boss.Band + L_SEAL_DUST, seed: 11);
        Sfx.At("rift_seal_rumble", boss.AimX);
        World.I.Shake(amp: 3, time: 1.5f, boss.X, swell: true);
    }

    /// <summary>Removes the falling rocks and the pile. The dust stays, to settle by itself.</summary>
    public void Clear() => root.Discard();

    public void Tick(float dt)
    {
        sealT += dt;
        DrawCracks(dt);
        for (int k = 0; k < stages.Length; k++)
            if (sealT >= T0[k] && stages[k] != Stage.Landed) Drop(k);
        if (pileDirty) pile.Apply();
        pileDirty = false;

        // Stages is the number of pictures of the rising wall.
        for (int frame = 0; frame < Stages && sealT >= BackT[frame]; frame++) sealBack.Sprite = Tex.Pick(backFrames, frame);
    }

    /// <summary>Returns the offset from the boss of a pixel in the picture of the rock that he lives in.</summary>
    Vector2 At(float col, float row) => Maths.Round((Maths.Round(col) - RiftArt.PAD) * Side, RiftArt.BH - row);

    SpriteRenderer Layer(string name, int layer, Sprite sprite, Vector2 at = default) =>
        root.AddSprite(name, World.LitMaterial, boss.Band + layer, sprite, at);

    /// <summary>Moves a rock through its fall and its hop. Once it lies, it becomes part of the pile's picture.</summary>
    void Drop(int k)
    {
        if (stages[k] == Stage.Waiting)
            (sealRocks[k], stages[k]) = (Layer("seal_rock", L_SEAL_FALL, rockFrames[Img[k]]), Stage.Falling);
        if (stages[k] == Stage.Falling && sealT >= Land[k])
        {
            stages[k] = Stage.Hopping;
            RockHit(k);
        }
        float bottom = RockBottom(k, sealT, out bool landed, out float way);
        sealRocks[k].Object.LocalPosition = At(Maths.Lerp(Sx[k], X[k], way), bottom);
        sealRocks[k].Color = Color.White.WithAlpha(Maths.Clamp01((sealT - T0[k]) / LOOSEN_T));
        if (!landed) return;
        stages[k] = Stage.Landed;
        Stamp(k);
        sealRocks[k].Object.Discard();
    }

    /// <summary>Returns the row of a rock's foot, counted downwards. way: share of its fall that is done, 0 to 1.</summary>
    static float RockBottom(int k, float t, out bool landed, out float way)
    {
        float falling = t - T0[k], lying = t - Land[k], speed = (Land[k] - T0[k]) * G;
        if (lying < 0)
        {
            float bottom = Math.Min(Rest[k], Y0[k] + G / 2 * falling * falling);
            (landed, way) = (false, Maths.Share(Y0[k], Rest[k], bottom));
            return bottom;
        }
        (landed, way) = (!Big.Contains(k) || speed <= BOUNCE_FROM || lying >= 2 * Bounce * speed / G, 1);
        return landed ? Rest[k] : Rest[k] + G / 2 * lying * lying - Bounce * speed * lying;
    }
}
