/*
 * Paints the metal shell pixel by pixel: DrawShell walks the canvas with its origin shifted by ox
 * and oy, and ShellColor chooses each pixel's metal by its distance from the cavity, or null to
 * leave it clear.
 */
namespace Tarnwel;

// The metal around the cavity, with the bridge that carries the mast. Painted anew when it turns round.
public sealed partial class Backpack
{
    int drawnFacing;

    void DrawShell()
    {
        shell.Clear();
        for (int j = -oy; j < ch - oy; j++)
            for (int i = -ox; i < cw - ox; i++)
                if (ShellColor(i, j) is { } c) Put(shell.Buf, i, j, c);
        shell.Upload();
    }

    Color? ShellColor(int i, int j)
    {
        int top = ph + Shape.Shell;
        // The inlet's row is j == top, so it must come before the test below that rejects all rows
        // from top up.
        if (j == top && (i == inletFrom - 1 || i == inletTo + 1)) return COLLAR;
        if (j == top && i >= inletFrom && i <= inletTo) return METAL_HI;
        if (NozzleWall(i, j) || Channel(i, j) || IsCavity(i, j) || j >= top) return null;
        float d = Sim.Sdf(i + 0.5f, j + 0.5f, out var n);
        if (d <= 0 || d > Shape.Shell) return null;
        // Maps n.Y from -1, 0, 1 to 0, 0.5, 1.
        float lit = Maths.Clamp01(n.Y * 0.5f + 0.5f);
        return d > Shape.Shell - 1 ? Color.Lerp(METAL_LO, METAL_HI, lit) : Color.Lerp(METAL_DEEP, METAL, lit);
    }

    /// <summary>The posts beside the nozzle's mouth.</summary>
    bool NozzleWall(int i, int j) => j == -Shape.Shell - 1 && (i == chanFrom - 1 || i == chanTo + 1);

    /// <summary>
    /// Goes by distance alone, so it can also accept channel pixels that ShellColor leaves clear.
    /// </summary>
    bool InShell(int i, int j) => Sim.Sdf(i + 0.5f, j + 0.5f) is > 0 and var d && d <= Shape.Shell;
    bool OuterRing(int i, int j) => Sim.Sdf(i + 0.5f, j + 0.5f) is var d && d > Shape.Shell - 1 && d <= Shape.Shell;
}
