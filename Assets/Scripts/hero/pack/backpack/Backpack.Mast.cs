namespace Tarnwel;

// The backpack's mast, through which the energy beam goes.
public sealed partial class Backpack
{
    /// <summary>Minimum length of the mast in pixels, whatever the settings say.</summary>
    const float SHORTEST_MAST = 6;

    /// <summary>Pixels per second that sparks run along the mast.</summary>
    const float MAST_SPEED = 70;

    /// <summary>Minimum pixels from the foot up to MastTip, also while the mast is in.</summary>
    const float MAST_STUB = 2;

    /// <summary>Share of its length from which on the mast counts as out.</summary>
    const float OUT = 0.99f;

    /// <summary>The length of the hero's mast.</summary>
    public static float MAST_LEN => Math.Max(SHORTEST_MAST, GameConfig.I.beam.heroMast);

    /// <summary>Sorting order of the mast; int.MinValue for just in front of the backpack.</summary>
    public int MastLayer = int.MinValue;

    /// <summary>Layer of the only view that shows the mast; −1 for all views.</summary>
    public int MastView = -1;

    /// <summary>Lets the masts of backpacks with different seeds sparkle at different times.</summary>
    readonly float sparkSeed;

    /// <summary>How far the mast is out, 0 to 1.</summary>
    float mastExt;
    bool mastWanted;

    /// <summary>1 while energy could flow from the backpack to the thing that the beam has found, −1 if only back, 0 otherwise.</summary>
    int mastFlow;

    /// <summary>Seconds since the mast began to nod; NaN when it doesn't.</summary>
    float nodT = float.NaN;

    /// <summary>Progress of the sparks, up from the foot and down from the tip, 0 to 1.</summary>
    readonly List<float> mastUp = [], mastDown = [];

    /// <summary>Brightness of the flash at the tip.</summary>
    float tipGlow;

    EnergyMast.FlowClock flowClock;
    LightCore.MastLamp mastCone;

    public bool MastOut => mastExt >= OUT;

    /// <summary>Foot of the mast, over the middle of the opening.</summary>
    public Vector2 MastFoot =>
        Corner + new Vector2(CanvasPoint(new((inletFrom + inletTo + 1) * 0.5f, 0)).X, Shape.Shell + ph + 1 + oy);

    public Vector2 MastTip
    {
        get
        {
            var (second, third, top) = Tiers;
            return MastFoot + new Vector2(0, Math.Max(MAST_STUB, EnergyMast.Shown(mastExt, second, third, top)));
        }
    }

    /// <summary>Heights of the mast's segments above the lowest one.</summary>
    static (float Second, float Third, float Top) Tiers
    {
        get
        {
            EnergyMast.Split(MAST_LEN, out float second, out float third);
            return (second, third, EnergyMast.Top(MAST_LEN, second, third));
        }
    }

    /// <summary>Puts the mast out or in. flow: see mastFlow.</summary>
    public void SetMast(bool wanted, int flow) => (mastWanted, mastFlow) = (wanted, flow);

    /// <summary>Makes the mast nod, because the beam has found another thing.</summary>
    public void Nod() => nodT = 0;

    void MoveMast(float dt)
    {
        var cfg = GameConfig.I.beam;
        mastExt = Maths.Toward(mastExt, mastWanted ? 1 : 0, Math.Max(0.5f, cfg.antennaSpeed) * dt);
        mastCone ??= LightCore.Mast(root, hero: true);
        mastCone.Aim(MastTip, MAST_LEN, mastExt);
        nodT += dt;
        if (nodT >= Math.Max(0.05f, cfg.mastNodTime)) nodT = float.NaN;

        float step = dt * MAST_SPEED / Math.Max(2, MastTip.Y - MastFoot.Y);
        if (StepSparks(mastUp, step) is > 0 and var up) tipGlow = Math.Min(1, tipGlow + 0.6f * up);
        if (StepSparks(mastDown, step) is > 0 and var down) inGlow = Math.Min(1, inGlow + 0.4f * down);
        tipGlow = Math.Max(0, tipGlow - GLOW_FADE * dt);

        if (Painter.I == null || !World.I.Lives()) return;
        using var scope = new World.ViewScope(World.ViewOnly(MastView));
        DrawMast(Painter.I);
    }

    /// <summary>Moves the sparks; returns how many have come to the end.</summary>
    static int StepSparks(List<float> sparks, float step)
    {
        int arrived = 0;
        for (int i = sparks.Count - 1; i >= 0; i--)
        {
            sparks[i] += step;
            if (sparks[i] < 1) continue;
            sparks.RemoveAt(i);
            arrived++;
        }
        return arrived;
    }

    void DrawMast(Painter p)
    {
        var cfg = GameConfig.I.beam;
        int layer = MastLayer != int.MinValue ? MastLayer : order + 6;
        int flow = MastOut && cfg.heroMastFlow >= 0.5f ? mastFlow : 0;
        float age = flowClock.Tick(flow), ext = mastExt;
        if (!float.IsNaN(nodT))
        {
            float nodded = Maths.Clamp01(nodT / Math.Max(0.05f, cfg.mastNodTime));
            ext = Math.Max(0, ext - Maths.Sin(nodded * Maths.PI) * cfg.mastNodDepth);
        }

        Vector2 foot = MastFoot, tip = MastTip;
        var (second, third, top) = Tiers;
        float shown = EnergyMast.Telescope(p, foot, ext, second, third, top, layer);
        EnergyMast.Flow(p, foot, shown, flow, age, layer + 2);
        foreach (float u in mastUp) Dot(p, Maths.Lerp(foot, tip, u), Color.White, layer + 1);
        foreach (float d in mastDown) Dot(p, Maths.Lerp(tip, foot, d), GRAIN_HI, layer + 1);
        var bead = foot + new Vector2(0, shown);
        EnergyMast.Bead(p, bead, EnergyMast.Phase(Corner), EnergyMast.TipShown(mastExt), tipGlow, sparkSeed, layer);
    }

    /// <summary>Draws a dot in the grid of the backpack's pixels, which may lie between those of the world.</summary>
    void Dot(Painter p, Vector2 at, Color color, int layer)
    {
        var phase = EnergyMast.Phase(Corner);
        float x = Maths.Round(at.X - 0.5f - phase.X) + phase.X, y = Maths.Round(at.Y - 0.5f - phase.Y) + phase.Y;
        EnergyMast.Cell(p, x, y, color, layer);
    }
}
