namespace Tarnwel;

// The camels are tied nose to tail, and the first to a ring while they rest. The ropes are only drawn.
public sealed partial class Caravan
{
    /// <summary>Seconds to tie the lead rope, and to untie it.</summary>
    const float TIE = 1.2f, UNTIE = 0.6f;

    /// <summary>Straight pieces of which a rope is drawn.</summary>
    const int ROPE_PARTS = 6;

    /// <summary>Slack of a rope, at least and at most. In its middle it sags by a quarter of this, in pixels.</summary>
    const float SAG_MIN = 4, SAG_MAX = 16;

    /// <summary>Opacity of a camel up to which its rope isn't drawn.</summary>
    const float FAINT = 0.02f;
    static readonly Color ROPE = new Color32(94, 72, 50);

    /// <summary>How far the lead rope reaches from the nose to the ring, 0 to 1.</summary>
    float tie;

    void DrawRopes()
    {
        for (int i = 1; i < Camels.Count; i++)
        {
            Camel ahead = Camels[i - 1], behind = Camels[i];
            if (!ahead.Lives() || !behind.Lives()) continue;
            float alpha = Math.Min(ahead.Alpha, behind.Alpha);
            // A camel that has fallen behind goes without a rope.
            if (alpha > FAINT && Vector2.Distance(ahead.TailWorld, behind.NoseWorld) <= GAP)
                Rope(ahead.TailWorld, behind.NoseWorld, alpha, behind.Band + L_GEAR, upto: 1);
        }

        var first = Camels.Count > 0 ? Camels[0] : null;
        bool tied = !Away && first.Lives() && Math.Abs(first.X - SlotX(0)) <= 1;
        tie = Maths.Toward(tie, tied ? 1 : 0, Time.Delta / (tied ? TIE : UNTIE));
        if (tie > 0 && first.Lives())
            Rope(first.NoseWorld, new Vector2(CampX, 0) + CamelData.CampRing, first.Alpha, first.Band + L_GEAR, Ease.Smooth(tie));
    }

    /// <summary>Draws a slack rope from a towards b; "upto" is the share of the way that it reaches.</summary>
    static void Rope(Vector2 a, Vector2 b, float alpha, int order, float upto)
    {
        float sag = Math.Clamp(Vector2.Distance(a, b), SAG_MIN, SAG_MAX), t = 0;
        var from = a;
        for (int k = 1; k <= ROPE_PARTS && t < upto; k++)
        {
            t = Math.Min(k / (float)ROPE_PARTS, upto);
            var to = Maths.Lerp(a, b, t) - new Vector2(0, sag * t * (1 - t));
            P.Line(from, to, 1, ROPE.WithAlpha(alpha), order);
            from = to;
        }
    }
}
