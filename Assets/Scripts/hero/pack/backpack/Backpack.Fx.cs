namespace Tarnwel;

// What flashes and runs over the cavity and the shell. Columns (i) and rows (j) are counted from the cavity's lower left corner;
// rows below 0 lie in the shell.
public sealed partial class Backpack
{
    /// <summary>Strength up to which a flash isn't drawn.</summary>
    const float DIM = 0.01f;

    void DrawFx()
    {
        fx.Clear();
        if (jolt > DIM) Fill(0, pw - 1, 0, pt - 1, jolt * jolt * 0.6f);
        if (inGlow > DIM) Fill(inletFrom, inletTo, ph, pt - 1, inGlow * 0.45f);
        // The channel through the bottom glows, most of all at its lower end.
        if (outGlow > DIM)
            for (int j = -Shape.Shell - 1; j < 0; j++)
                for (int i = chanFrom; i <= chanTo; i++)
                    Blend(fx.Buf, i, j, GRAIN_HI, outGlow * (j == -Shape.Shell - 1 ? 0.9f : 0.6f));
        foreach (var s in sparks) Blend(fx.Buf, Maths.FloorInt(s.P.X), Maths.FloorInt(s.P.Y), GRAIN_HI, 1);
        foreach (float at in veinSparks)
        {
            VeinCell((int)at, GRAIN_HI, 1);
            VeinCell((int)at - 1, ENERGY, 0.5f);
        }
        foreach (var m in motes) DrawMote(m);
        fx.Upload();
    }

    /// <summary>Lights up the cells of the cavity that have no grain.</summary>
    void Fill(int left, int right, int bottom, int top, float a)
    {
        for (int j = bottom; j <= top; j++)
            for (int i = left; i <= right; i++)
                if (Open(i, j)) Blend(fx.Buf, i, j, GRAIN_HI, a);
    }

    /// <summary>Tints the cell at index k of the vein; does nothing beyond its ends.</summary>
    void VeinCell(int k, Color c, float a)
    {
        if (k >= 0 && k < vein.Count) Blend(fx.Buf, vein[k].I, vein[k].J, c, a);
    }

    void DrawMote(Mote m)
    {
        (int i, int j) = (Maths.FloorInt(m.P.X), Maths.FloorInt(m.P.Y));
        if (!IsCavity(i, j)) return;
        float bright = (1 - m.Age / m.Life) * (Maths.Sin(m.Age * 40 + m.Phase) * 0.45f + 0.55f);
        if (m.Hot) Blend(fx.Buf, i, j, SHARD, Maths.Clamp01(1.3f * bright));
        else Blend(fx.Buf, i, j, GRAIN_HI, Maths.Clamp01(bright) * 0.8f);
    }
}
