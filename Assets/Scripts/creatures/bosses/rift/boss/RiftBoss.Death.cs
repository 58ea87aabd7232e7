namespace Tarnwel;

// The boss's death: a chain of blasts, flesh that runs out over the ground, and rocks that seal the maw for good.
public partial class RiftBoss
{
    /// <summary>Seconds after the last hit at which the flesh bursts, and at which the rocks begin to come down.</summary>
    const float VANISH_AT = 0.3f, SEAL_AT = 4.4f;

    /// <summary>
    /// Frames per second of the great blast, and of a flash on the ground, which looks like the boss's bursting spit.
    /// </summary>
    const float BLAST_FPS = 20, SPIT_FPS = 24;

    /// <summary>
    /// How many times as long the chain of blasts lasts as <see cref="BLASTS"/> says, counted from <see cref="VANISH_AT"/>.
    /// </summary>
    const float BLAST_STRETCH = 2.4f;

    /// <summary>Row of the rock's sheet from which on a blast is a flash on the ground.</summary>
    const int SPIT_ROW = 430;

    /// <summary>
    /// The chain of blasts: seconds after the death, which <see cref="BLAST_STRETCH"/> draws out, and column and row on the rock's
    /// sheet.
    /// </summary>
    static readonly (float T, int Col, int Row)[] BLASTS =
    [
        (0.3f, 175, 430), (0.4f, 160, 430), (0.55f, 230, 400), (0.7f, 185, 360), (0.75f, 215, 430), (0.9f, 255, 440),
        (1.0f, 150, 330), (1.15f, 215, 310), (1.2f, 150, 430), (1.3f, 175, 285), (1.45f, 240, 350), (1.6f, 200, 270),
        (1.6f, 195, 430), (1.75f, 165, 395),
    ];

    /// <summary>A sheet that plays once, from this second after the death on.</summary>
    readonly record struct Burst(SpriteRenderer Picture, Sprite[] Frames, float From, float Fps);

    readonly List<Burst> flashes = [];

    /// <summary>
    /// dead: the boss has died. gone: its flesh is hidden. buried: rocks seal the maw. statsDue: the window of statistics may
    /// still open for this death.
    /// </summary>
    bool dead, gone, buried, statsDue;

    /// <summary>Seconds since the death.</summary>
    float deadT;

    /// <summary>Number of blasts of the chain that have gone off.</summary>
    int blastNext;
    RiftSeal seal;

    /// <summary>Whether rocks have sealed the maw of the dead boss.</summary>
    public bool Buried => buried;

    public void Die()
    {
        if (dead) return;
        if (World.I.StatsHere) GameStats.Mark("boss_dead", lastBy);
        Expire();
        statsDue = true;
        if (phase is not (Phase.Sleep or Phase.Doze)) Go(Phase.Retract);
        World.I.Shake(amp: 12, time: 1.2f, X, swell: false);
        Rubble(few: true);
        var burrow = Mirrored(new(MOUTH_D, 0));
        Flash("cave_blast", burrow, BLAST_FPS);
        Sfx.At("rift_blast", AimX);
        GameTrace.Ev("босс", "Глаз убит — зев рушится; последний удар: " + lastBy);
        Log.Info("Босс-Глаз убит; последний удар: " + lastBy);
    }

    /// <summary>Shows a boss that died before the party was saved: it lies under its rocks.</summary>
    public void RestoreBuried()
    {
        if (buried) return;
        Expire();
        (deadT, blastNext) = (SEAL_AT + RiftSealData.End, BLASTS.Length);
        HideFlesh();
        Go(Phase.Doze);
        Bury();
        GoreRestore();
    }

    /// <summary>Notes that the boss is dead, and breaks off whatever it was doing. It shows nothing of that yet.</summary>
    void Expire() => (dead, hp, angry, spitOwed, foe, foeTitan, hitsLeft) = (true, 0, false, false, null, false, 0);

    void Dying(float dt)
    {
        deadT += dt;
        if (statsDue && StatsWindow.OpenAfterBoss(deadT)) statsDue = false;
        if (!gone && deadT >= VANISH_AT)
        {
            HideFlesh();
            GoreStart();
        }
        GoreTick(dt);
        FlashTick();
        if (buried) return;
        while (blastNext < BLASTS.Length && deadT >= VANISH_AT + (BLASTS[blastNext].T - VANISH_AT) * BLAST_STRETCH)
            Explode(BLASTS[blastNext].Col, BLASTS[blastNext++].Row);
        if (deadT < SEAL_AT) return;
        seal ??= RiftSeal.Begin(this, Suffix);
        seal?.Tick(dt);
        if (seal == null || seal.Over) Bury();
    }

    void Explode(int col, int row)
    {
        var at = SheetLocal(col, row);
        bool low = row >= SPIT_ROW;
        if (low) Flash("rift_spit_burst", new(at.X, 0), SPIT_FPS);
        else World.I.Puff(Pos + at, tiny: false, this);
        Sfx.At("rift_blast", X + at.X);
        World.I.Shake(low ? 6 : 3, low ? 0.5f : 0.3f, X + at.X, swell: false);
    }

    void Flash(string sheet, Vector2 at, float fps)
    {
        if (Tex.Maybe(sheet) is { } pictures)
            flashes.Add(new(Part("blast", pictures[0], at, ORDER_BLAST, World.UnlitMaterial), pictures, deadT, fps));
    }

    void FlashTick()
    {
        for (int i = flashes.Count - 1; i >= 0; i--)
        {
            var (picture, pictures, from, fps) = flashes[i];
            int frame = (int)((deadT - from) * fps);
            picture.Sprite = Tex.Pick(pictures, frame);
            if (frame < pictures.Length) continue;
            picture.Object.Discard();
            flashes.RemoveAt(i);
        }
    }

    void Bury()
    {
        buried = true;
        seal?.Clear();
        seal = null;
        Part("seal_done", Tex.One("rift_seal_done" + Suffix), SheetLocal(RiftSealData.DoneX, RiftSealData.DoneBottom),
            Band + RiftSeal.L_SEAL_ROCK, World.LitMaterial);
        darkSr?.Enabled = false;
        embersSr?.Enabled = false;
        Log.Info("Босс-Глаз: зев засыпан");
    }
}
