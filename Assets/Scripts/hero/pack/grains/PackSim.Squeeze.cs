using System.Text;

namespace Tarnwel;

// Grains that were pressed into each other and stay so are moved apart.
public sealed partial class PackSim
{
    /// <summary>Pixels by which two grains must lie in each other to count as pressed together.</summary>
    const float SQUEEZE = 0.6f;

    /// <summary>Seconds for which grains are pressed together before they are moved apart.</summary>
    const float SQUEEZE_HOLD = 1;

    /// <summary>
    /// Pixels from middle to middle, sideways or up, that a moved grain keeps from others. It is less than a grain's width, so
    /// they may still overlap a little.
    /// </summary>
    const float ROOMY = 1.7f;

    float squeezeT;

    /// <summary>True once the log says that some grains found no other place, so that it doesn't repeat that every second.</summary>
    bool stuckTold;

    /// <summary>True while two grains are pressed into each other.</summary>
    public bool Squeezed { get; private set; }

    /// <summary>Sets Squeezed: whether any two grains are pressed into each other.</summary>
    void Measure()
    {
        Squeezed = false;
        for (int i = 0; i < Grains.Count && !Squeezed; i++)
            for (int j = i + 1; j < Grains.Count && !Squeezed; j++) Squeezed = Overlap(Grains[i], Grains[j]);
    }

    static bool Overlap(Grain a, Grain b) =>
        Math.Abs(a.P.X - b.P.X) < GRAIN - SQUEEZE && Math.Abs(a.P.Y - b.P.Y) < GRAIN - SQUEEZE;

    /// <summary>Moves grains that have been pressed into others for a while to free places.</summary>
    void Watch(float dt)
    {
        if (!Squeezed)
        {
            (squeezeT, stuckTold) = (0, false);
            return;
        }
        squeezeT += dt;
        if (squeezeT < SQUEEZE_HOLD) return;
        squeezeT = 0;

        int moved = 0, stuck = 0;
        foreach (var g in UpperOnes())
        {
            if (Relocate(g)) moved++;
            else stuck++;
        }
        Measure();
        if (moved > 0) Wake();
        else if (stuckTold) return;
        stuckTold = stuck > 0;
        Tell(moved, stuck);
    }

    /// <summary>The upper one of each two grains that lie in each other.</summary>
    List<Grain> UpperOnes()
    {
        var upper = new List<Grain>();
        for (int i = 0; i < Grains.Count; i++)
            for (int j = i + 1; j < Grains.Count; j++)
            {
                Grain a = Grains[i], b = Grains[j];
                if (!Overlap(a, b)) continue;
                var g = a.P.Y > b.P.Y ? a : b;
                if (!upper.Contains(g)) upper.Add(g);
            }
        return upper;
    }

    void Tell(int moved, int stuck)
    {
        var text = new StringBuilder("Рюкзак: зёрна влезли друг в друга — разведено ").Append(moved);
        if (stuck > 0) text.Append(", некуда ").Append(stuck);
        Log.Warn(text.Append(", зёрен ").Append(Grains.Count).ToString());
    }

    /// <summary>Moves a grain to the nearest place with room; returns false if there is none.</summary>
    bool Relocate(Grain g)
    {
        Grains.Remove(g);
        unsorted = true;
        float nearest = float.MaxValue;
        Vector2 to = default;
        for (float y = HALF + 0.01f; y <= H - HALF + 0.02f; y += 0.5f)
            for (float x = HALF; x <= W - HALF + 0.01f; x += 0.5f)
            {
                float far = (new Vector2(x, y) - g.P).LengthSquared();
                if (far < nearest && Roomy(new(x, y))) (nearest, to) = (far, new(x, y));
            }
        Grains.Add(g);
        if (nearest == float.MaxValue) return false;
        (g.P, g.Prev, g.Rest, g.V) = (to, to, to, default);
        g.DrawX = g.DrawY = Grain.NOWHERE;
        return true;
    }

    bool Roomy(Vector2 p)
    {
        if (!OffWalls(p)) return false;
        foreach (var g in Grains)
            if (Math.Abs(g.P.X - p.X) < ROOMY && Math.Abs(g.P.Y - p.Y) < ROOMY) return false;
        return true;
    }
}
