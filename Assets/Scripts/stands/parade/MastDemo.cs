namespace Tarnwel;

/// <summary>An energy mast without a building, in which energy flows forever.</summary>
public sealed class MastDemo : Component
{
    /// <summary>Pixels: the mast's length, and the size of the block on which it stands.</summary>
    const float LEN = 30, BLOCK_W = 12, BLOCK_H = 8;
    const int ORDER = Entity.BAND_PROP + Entity.L_GEAR;
    static readonly Color BLOCK = new(0.27f, 0.3f, 0.35f);

    /// <summary>Which way energy flows: 1 up, as in a mast that gives it; −1 down, as in one that asks for it.</summary>
    int dir;

    /// <summary>Any number: masts whose seeds differ don't sparkle together.</summary>
    float seed;
    EnergyMast.FlowClock flowClock;

    public void Init(float x, int direction, float seed)
    {
        Object.Position = new(Maths.Round(x), 0);
        (dir, this.seed) = (direction, seed);
    }

    protected override void OnFrame()
    {
        if (Painter.I.Alive() is not { } p) return;
        float x = Object.Position.X;
        p.Rect(new(x - BLOCK_W / 2, 0), new(BLOCK_W, BLOCK_H), BLOCK, ORDER);
        EnergyMast.Split(LEN, out float second, out float third);
        var foot = new Vector2(x, BLOCK_H);
        float shown = EnergyMast.Telescope(p, foot, extension: 1, second, third, EnergyMast.Top(LEN, second, third), ORDER + 1);
        EnergyMast.Bead(p, foot + new Vector2(0, shown), phase: default, shown: 1, glow: 0, seed, ORDER + 1);
        EnergyMast.Flow(p, foot, shown, dir, flowClock.Tick(dir), ORDER + 4);
    }
}
