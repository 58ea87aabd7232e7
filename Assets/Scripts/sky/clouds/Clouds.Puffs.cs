namespace Tarnwel;

// Single clouds in three planes. Each appears at a cloud cover of its own, so the sky fills one by one.
public sealed partial class Clouds
{
    /// <summary>Pixels per second that a puff drifts by itself.</summary>
    const float SELF_MIN = 0.5f, SELF_MAX = 1;

    /// <summary>Seconds in which a puff appears or fades.</summary>
    const float FADE_MIN = 6, FADE_MAX = 10;

    /// <summary>Cloud cover behind a puff, 0 to 1, at which it is hidden, and at which it is whole.</summary>
    const float MAP_GONE = 0.3f, MAP_FULL = 0.5f;

    /// <summary>
    /// How far upwind a new puff appears: 0 is the view's middle, 1 just out of sight; above 1 it enters on the other side.
    /// </summary>
    const float ENTER_NEAR = 0.2f, ENTER_FAR = 1.15f;

    /// <summary>How far lightning turns a puff white, 0 to 1.</summary>
    const float FLASH_PUFF = 0.6f;

    /// <param name="Parallax">Share of the camera's movement by which the plane shifts on the screen.</param>
    /// <param name="Drift">Pixels per second in a full wind.</param>
    /// <param name="YLo">Lowest height of a puff above the ground, in a view that is not zoomed.</param>
    /// <param name="YHi">Greatest height of a puff.</param>
    /// <param name="Tint">Grey of a puff, from 0 for black to 1 for white.</param>
    /// <param name="Puffs">Number of puffs.</param>
    /// <param name="Need">Cloud cover at which the first puff shows; each further one needs Step more.</param>
    sealed record PlaneKind(
        string Prefix, int Shapes, int Order, float Z, float Parallax, float Drift, float YLo, float YHi, float Tint, int Puffs,
        float Need, float Step);

    static readonly PlaneKind[] PLANES =
    [
        // Pictures, order and distance; share of the camera's movement, drift; lowest, highest, grey; puffs, need and step.
        new("cloud_far",  12, -90, 4, 0.02f, 3,  202, 226, 0.82f, 18, 0.05f, 0.042f),
        new("cloud_mid",  12, -80, 3, 0.04f, 6,  184, 206, 0.88f, 12, 0.2f,  0.05f),
        new("cloud_near", 8,  -60, 1, 0.08f, 10, 166, 188, 0.94f, 7,  0.35f, 0.062f),
    ];

    sealed record Plane(PlaneKind Kind, Sprite[] Shapes, Puff[] Puffs);

    sealed class Puff
    {
        public SpriteRenderer Sr;

        /// <summary>
        /// X: pixels along the plane, where Parallax times the camera's x is the middle of the view. Y: height in the usual view.
        /// A: opacity, 0 to 1.
        /// </summary>
        public float X, Y, A;

        /// <summary>Cloud cover (0 to 1) from which the puff shows.</summary>
        public float Need;

        /// <summary>Change of its opacity per second while it appears or fades.</summary>
        public float Fade;

        /// <summary>Pixels per second that it drifts by itself.</summary>
        public float Self;

        /// <summary>True if the cloud cover was thick enough for this puff in the last frame.</summary>
        public bool On;
    }

    readonly Plane[] planes;

    Plane Build(PlaneKind kind)
    {
        var plane = new Plane(kind, Shapes(kind.Prefix, kind.Shapes), new Puff[kind.Puffs]);
        for (int i = 0; i < kind.Puffs; i++)
        {
            plane.Puffs[i] =
                new() { Sr = Picture(kind.Prefix, kind.Order, kind.Z + Z_STEP * i), Need = kind.Need + kind.Step * i };
            Reshape(plane, plane.Puffs[i]);
        }
        return plane;
    }

    /// <summary>Turns a puff into another cloud at random.</summary>
    static void Reshape(Plane plane, Puff puff)
    {
        puff.Sr.Sprite = plane.Shapes[SharedRandom.Range(0, plane.Shapes.Length)];
        puff.Sr.FlipX = SharedRandom.Chance(0.5f);
        puff.Y = Vary(plane.Kind.YLo, plane.Kind.YHi);
        puff.Fade = 1 / Vary(FADE_MIN, FADE_MAX);
        puff.Self = Vary(SELF_MIN, SELF_MAX) * SharedRandom.Side;
    }

    /// <summary>Moves a plane's puffs on. Returns how many of them show.</summary>
    /// <param name="halfW">Half the width of the view, in pixels.</param>
    /// <param name="cap">Greatest opacity of a puff in this weather.</param>
    int Puffs(float dt, Plane plane, Weather wx, float camX, float halfW, float cap)
    {
        float middle = plane.Kind.Parallax * camX, wind = wx.WindNow;
        int seen = 0;
        foreach (var puff in plane.Puffs)
        {
            bool wanted = wx.Cloud >= puff.Need;
            if (wanted && !puff.On && !puff.Sr.Enabled)
            {
                Reshape(plane, puff);
                puff.X = middle - (wind < 0 ? -1 : 1) * Vary(ENTER_NEAR, ENTER_FAR) * Edge(puff.Sr, halfW);
            }
            puff.On = wanted;
            puff.A = Maths.Toward(puff.A, wanted ? cap * Mapped(puff.X - middle, puff.Y) : 0, puff.Fade * dt);
            puff.Sr.Enabled = puff.A > FAINT;
            if (!puff.Sr.Enabled) continue;

            puff.X += (plane.Kind.Drift * wind + puff.Self) * dt;
            Wrap(plane, puff, middle, halfW);
            puff.Sr.Color = Shade(plane.Kind.Tint, wx.Flash * FLASH_PUFF, puff.A);
            seen++;
        }
        return seen;
    }

    /// <summary>
    /// Opacity of a puff at a place of the sky, 0 to 1: thin where the sky behind it is clear, whole where that isn't known.
    /// </summary>
    static float Mapped(float x, float y) =>
        SkyReal.CoverAt(x, y) is >= 0 and var cover ? Ease.Smooth(Maths.Share(MAP_GONE, MAP_FULL, cover)) : 1;

    /// <summary>Moves a puff that has left the view on one side to the other, where it enters as another cloud.</summary>
    static void Wrap(Plane plane, Puff puff, float middle, float halfW)
    {
        float aside = puff.X - middle, beyond = Math.Abs(aside) - Edge(puff.Sr, halfW);
        if (beyond <= 0) return;
        Reshape(plane, puff);

        // The puff enters as far inside one edge as it had gone beyond the other. Otherwise a view that jumps far would gather
        // all clouds at one edge. The hundredth of a pixel keeps rounding from sending it straight back.
        float edge = Edge(puff.Sr, halfW);
        puff.X = middle - Maths.Side(aside) * (edge - 0.01f - Maths.Repeat(beyond, 2 * edge - 0.02f));
    }
}
