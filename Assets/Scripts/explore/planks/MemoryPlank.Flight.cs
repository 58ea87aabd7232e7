namespace Tarnwel;

// A plank falls apart from the top down. Its pixels arc to the mast's tip and run down it, or come back if there is no room.
public sealed partial class MemoryPlank
{
    /// <summary>The kind of grain that a plank is in a backpack.</summary>
    public const int PLANK_KIND = Backpack.BREATH_KIND;

    /// <summary>Seconds that a pixel takes down the mast.</summary>
    public const float MAST = 0.24f;

    /// <summary>Frames from the start of the plank's top row to that of its bottom row.</summary>
    const int CRUMBLE_FRAMES = 17;
    const byte LEAST_ALPHA = 8;

    /// <summary>Where a pixel's arc bends, as a share of the way from the mast's tip back to the pixel's start.</summary>
    const float BEND = 0.35f;

    /// <summary>Time that a pixel takes back from a full backpack, as a share of its time to the mast.</summary>
    const float BACK_TIME = 0.6f;

    /// <summary>
    /// How tall a plank is, as a share of its full height, when it leaves an old backpack to be poured into a new one.
    /// </summary>
    const float SQUEEZE = 0.3f;

    /// <summary>One pixel of the plank.</summary>
    /// <param name="Home">The pixel's place in the plank where it stands, or where a poured one lands if no room is left.</param>
    /// <param name="Ctrl">The point towards which the pixel's arc bends, relative to the mast's tip.</param>
    /// <param name="T0">Seconds until the pixel leaves. Fly and Back are the seconds of its way to the mast and back.</param>
    /// <param name="Hidden">Whether the pixel isn't drawn before it leaves.</param>
    readonly record struct Mol(Vector2 Home, Vector2 Start, Vector2 Ctrl, Color C, float T0, float Fly, float Back, bool Hidden);

    readonly List<Mol> mols = [];

    /// <summary>What the plank becomes in the backpack; null until that has made room.</summary>
    PackSim.Grain grain;

    /// <summary>Whether the backpack had no room until the first pixel arrived.</summary>
    bool full;

    /// <summary>Starts the flight without the beam's button; returns false if that isn't possible.</summary>
    public bool PullTo(Protagonist p)
    {
        if (Busy || !Shown || !p.Lives() || !p.Machine) return false;
        Begin(p, from: null);
        return Flying;
    }

    /// <param name="from">Where the pixels come out; null for where the plank stands.</param>
    void Begin(Protagonist p, Vector2? from)
    {
        mols.Clear();
        if (Tex.Pixels(frames[BreathFrame], out int w, out int h) is not { } pixels) return;

        // How long the flight takes is part of play, so both players' computers must draw the same numbers.
        var chance = new Random(Maths.RoundInt(WorldTime.Now * 1000));
        var tip = p.MastTip;
        for (int row = 0; row < Math.Min(h, PH); row++)
            for (int column = 0; column < Math.Min(w, PW); column++)
            {
                if (pixels[row * w + column] is not { A: >= LEAST_ALPHA } color) continue;
                // In frames: how late the pixel leaves, and its way to the mast. In pixels: how far its arc bends.
                int late = chance.Next(0, 4), flight = chance.Next(14, 20);
                int aside = chance.Next(-4, 5), above = chance.Next(10, 19);
                float x = column - PW / 2 + 0.5f;
                var home = Bottom + new Vector2(x, row + 0.5f);
                var start = from + new Vector2(x, (row - PH / 2) * SQUEEZE) ?? home;
                var ctrl = new Vector2((start.X - tip.X) * BEND + aside, Math.Max(start.Y - tip.Y, 0) + above);
                mols.Add(new(home, start, ctrl, color,
                    T0: ((PH - 1f - row) / PH * CRUMBLE_FRAMES + late) * FRAME, Fly: flight * FRAME,
                    Back: flight * BACK_TIME * FRAME, Hidden: from != null));
            }
        (grain, full, fx, fxT) = (null, false, Fx.Fly, 0);
        Sfx.At("plank_get", p.X);
    }

    void Effect(float dt, Protagonist p)
    {
        fxT += dt;
        if (fx == Fx.Shake)
        {
            if (fxT >= SHAKE.Length * FRAME) fx = Fx.None;
        }
        else if (p != null) Fly(p);
        // The plank's hero is gone. What his backpack has counted already must not stand here a second time.
        else if (grain != null) Arrive();
        else fx = Fx.None;
    }

    void Fly(Protagonist p)
    {
        Vector2 tip = p.MastTip, foot = p.pack?.MastFoot ?? tip - new Vector2(0, PH);
        int arrived = 0, done = 0;
        // While the hero walks, the planks in his backpack jump about, and leave room for another only now and then.
        if (grain == null && !full) AskForRoom(p);
        foreach (var mol in mols)
        {
            // Seconds since the pixel reached the mast's tip; below 0 before that.
            float past = fxT - mol.T0 - mol.Fly;
            if (past < 0)
            {
                float way = Ease.Smooth(1 + past / mol.Fly);
                if (way > 0 || !mol.Hidden) Put(mol, way > 0 ? Maths.Bezier(mol.Start, tip + mol.Ctrl, tip, way) : mol.Home);
                continue;
            }
            arrived++;
            full |= grain == null;
            if (past >= (full ? mol.Back : MAST)) done++;
            if (full) Put(mol, Maths.Bezier(mol.Home, tip + mol.Ctrl, tip, Ease.InQuad(1 - past / mol.Back)));
            else if (past < MAST) Put(mol, tip + (foot - tip) * (past / MAST));
        }
        if (grain != null) grain.Reveal = Math.Max(grain.Reveal, (float)arrived / mols.Count);
        if (done < mols.Count) return;
        if (full) (fx, fxT) = (Fx.Shake, 0);
        else Arrive();
    }

    void Put(in Mol mol, Vector2 at) => dots.Put(at.X, at.Y, mol.C.WithAlpha(Alpha));

    /// <summary>Takes a place in the backpack for the plank, if there is one now.</summary>
    void AskForRoom(Protagonist p)
    {
        grain = p.pack?.AddPartGrain(PLANK_KIND);
        grain?.Reveal = 0;
    }

    void Arrive()
    {
        if (grain != null) grain.Reveal = 1;
        (Taken, fx) = (true, Fx.None);
        Log.Info("Планка памяти в рюкзаке");
    }
}
