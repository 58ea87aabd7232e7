namespace Tarnwel;

// The metal around the backpack's cavity, with the bridge over the opening, which carries the mast. It is painted again when the
// backpack turns round.
public sealed partial class Backpack
{
    /// <summary>The facing with which the shell was last painted; 0 before the first time.</summary>
    int drawnFacing;

    void DrawShell()
    {
        shell.Clear();
        for (int j = -oy; j < ch - oy; j++)
            for (int i = -ox; i < cw - ox; i++)
                if (ShellColor(i, j) is { } c) Put(shell.Buf, i, j, c);
        shell.Upload();
    }

    /// <summary>
    /// Returns the colour of a cell, counted from the cavity's lower left corner; null for one that the shell leaves clear.
    /// </summary>
    Color? ShellColor(int i, int j)
    {
        // The row of the bridge over the opening.
        int top = ph + Shape.Shell;
        if (j == top && (i == inletFrom - 1 || i == inletTo + 1)) return COLLAR;
        if (j == top && i >= inletFrom && i <= inletTo) return METAL_HI;
        if (NozzleWall(i, j) || Channel(i, j) || IsCavity(i, j) || j >= top) return null;
        // Pixels into the metal, and the direction out through it.
        float d = Sim.Sdf(i + 0.5f, j + 0.5f, out var n);
        if (d <= 0 || d > Shape.Shell) return null;
        float lit = Maths.Clamp01(n.Y * 0.5f + 0.5f);
        return d > Shape.Shell - 1 ? Color.Lerp(METAL_LO, METAL_HI, lit) : Color.Lerp(METAL_DEEP, METAL, lit);
    }

    /// <summary>Whether a cell belongs to the posts beside the nozzle's mouth, which are painted with the nozzle.</summary>
    bool NozzleWall(int i, int j) => j == -Shape.Shell - 1 && (i == chanFrom - 1 || i == chanTo + 1);

    bool InShell(int i, int j) => Sim.Sdf(i + 0.5f, j + 0.5f) is > 0 and var d && d <= Shape.Shell;

    bool OuterRing(int i, int j)
    {
        float d = Sim.Sdf(i + 0.5f, j + 0.5f);
        return d > Shape.Shell - 1 && d <= Shape.Shell;
    }
}
