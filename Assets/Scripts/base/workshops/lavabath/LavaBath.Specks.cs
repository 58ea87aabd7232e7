namespace Tarnwel;

// Paints bubbles, crust, the pixels of melting robots (mols), drops, sparks and steam. LAVA's colours grow hotter with the index.
public sealed partial class LavaBath
{
    /// <summary>Points from which a bubble's rim is drawn.</summary>
    const int BUBBLE_DOTS = 12;

    /// <summary>Share of a molten pixel's life in which it loses the robot's paint.</summary>
    const float PAINTED = 0.25f;

    void DrawFloating()
    {
        foreach (var bubble in bubbles)
            for (int i = 0; i < BUBBLE_DOTS; i++)
            {
                var rim = bubble.Radius * Maths.Direction(MathF.Tau * i / BUBBLE_DOTS);
                var at = Maths.Round(bubble.X + rim.X, bubble.Y + rim.Y);
                if (Hollow((int)at.X, (int)at.Y) && at.Y <= Surface(at.X)) Put(at, LAVA[7]);
            }
        foreach (var (left, right, life) in flecks)
            for (int i = (int)left; i <= (int)right; i++)
                PutUnder(IX0 + i, depth: 0, i == (int)left || i == (int)right ? LAVA[5] : life > 0.5f ? CRUST[2] : LAVA[3]);
        foreach (var mol in mols) PutUnder(Maths.RoundInt(mol.X), mol.Depth, MolColor(mol));
    }

    /// <summary>Paints a pixel at this depth below the lava's surface.</summary>
    void PutUnder(int x, float depth, Color32 c)
    {
        if (InCavity(x)) Put(x, Maths.FloorInt(Surface(x) - depth), c);
    }

    /// <summary>
    /// The colour of a molten pixel: it loses the robot's paint, twinkles white, and takes on the colour of the lava.
    /// </summary>
    static Color32 MolColor(Mol mol) => (mol.Age / mol.Life) switch
    {
        < PAINTED and var lived => PixCanvas.Mix(mol.Color, LAVA[7], lived / PAINTED),
        < 0.6f => LAVA[(Maths.RoundInt(mol.X) + (int)(10 * mol.Age)) % 3 == 0 ? 8 : 7],
        < 0.85f => LAVA[6],
        _ => LAVA[5],
    };

    void DrawFlying()
    {
        foreach (var drop in drops) Put(drop.At, LAVA[drop.Age < 0.4f ? 7 : 6]);
        foreach (var spark in Sparks) Put(spark.At, LAVA[(spark.Age / spark.Life) switch { < 0.3f => 8, < 0.6f => 7, _ => 5 }]);
        foreach (var puff in Steam) DrawSteam(puff.At, puff.Age / puff.Life);
    }

    /// <summary>Draws a puff of steam: a ball of dots that grows and thins out.</summary>
    /// <param name="lived">Share of its life that is over.</param>
    void DrawSteam(Vector2 at, float lived)
    {
        float size = 1 + 2.5f * lived;
        for (int j = -(int)size; j <= size; j++)
            for (int i = -(int)size; i <= size; i++)
            {
                int x = Maths.RoundInt(at.X + i), y = Maths.RoundInt(at.Y + j);
                bool gap = (x + y) % 2 != 0 || lived > 0.45f && (y + x / 2) % 2 != 0 || lived > 0.75f && (x - y) % 4 != 0;
                if (!gap && i * i + j * j <= size * size) Put(x, y, STEAM[Math.Sign(j) + 1]);
            }
    }
}
