namespace Tarnwel;

// One tendril: a curve from the body to its own place in the tree's crown, with a wave running along it and three fingers.
public partial class Tendrils
{
    // A tendril is BODY near the robot, then BODY_LIT, and LIT from there to its hand. DEEP is its dark edge, GLASS_LIT the
    // fingertips.
    static readonly Color32 LIT = new(156, 168, 196, 255), BODY_LIT = new(118, 129, 158, 255), BODY = new(86, 95, 121, 255),
        DEEP = new(58, 65, 87, 255), GLASS_LIT = new(176, 244, 182, 255);

    /// <summary>Pixels that a tendril reaches at most: at a small crown, and (farther) at a big one.</summary>
    const float MAX_REACH = 118, REACH_BIG = 142;

    /// <summary>Share of the crown's width over which the tendrils spread: of a small crown, and of a big one.</summary>
    const float FAN_SMALL = 0.85f, FAN_BIG = 0.55f;

    /// <summary>Stroking along the crown: radians per second, and pixels to either side.</summary>
    const float STROKE_SPEED = 0.55f, STROKE_SWING = 7;

    /// <summary>Radians per second at which the tendrils move in and out of the crown.</summary>
    const float DIP_SPEED = 0.8f;

    /// <summary>How far a tip stops short of the crown's middle, as a share of half the crown: deep in it, and near its edge.</summary>
    const float DIP_MIN = 0.45f, DIP_MAX = 0.95f;

    /// <summary>Factor on that distance at a big crown, where the tips go in deeper.</summary>
    const float DIP_BIG = 0.85f;

    /// <summary>Number of waves on a tendril at once, and of those that run off its end per second.</summary>
    const float WAVE_RUN = 1.35f, WAVE_SPEED = 0.62f;

    /// <summary>Height of a wave in pixels.</summary>
    const float WAVE_AMP = 9;

    /// <summary>
    /// Shape of the curve: how far it goes on in its first direction, and comes in along its last one, as shares of its length.
    /// </summary>
    const float OUT_PULL = 0.38f, IN_PULL = 0.3f;

    /// <summary>Share by which a tendril leaves the body upwards instead of straight towards its goal.</summary>
    const float OUT_KEEP = 0.5f;

    /// <summary>How far the curve's first handle is raised to arch it, as a share of the length.</summary>
    const float ARCH = 0.2f;
    const int FINGERS = 3;

    /// <summary>Minimum and maximum points of the curve that are drawn.</summary>
    const int SAMPLES_MIN = 8, SAMPLES_MAX = 260;

    /// <summary>Mean length of a finger in pixels.</summary>
    const float FINGER_LEN = 3.4f;

    /// <summary>Draws tendril i: a curve with a handle where it leaves the body, and one where it enters the crown.</summary>
    /// <param name="port">Opening of the body that the tendril leaves, in pixels from "root", as is the crown's middle.</param>
    /// <param name="spread">Pixels that the crown reaches from its middle.</param>
    /// <param name="big">How big the crown is, 0 to 1.</param>
    /// <param name="t">How far the tendril is out, 0 to 1.</param>
    void DrawArm(int i, Vector2 port, Vector2 crown, Vector2 spread, int facing, float big, float t)
    {
        var target = Target(i, port, crown, spread, big);
        float reach = Vector2.Distance(target, port);
        var along = reach > 0.01f ? (target - port) / reach : new(facing, 0);
        var up = Vector2.Normalize(new(0.5f * facing, 1));
        var outward = Vector2.Normalize(along + (up - along) * (Maths.Clamp01(reach / 50) * OUT_KEEP));
        var fromCrown = target - crown;
        var outOfCrown = fromCrown.LengthSquared() > 0.0001f ? Vector2.Normalize(fromCrown) : Unit(crown - port);

        var start = port + outward * Math.Min(0.3f * reach, 6);
        var tip = start + (target - start) * Ease.Smooth(t);
        float span = Math.Max(1, Vector2.Distance(tip, port));
        var fromBody = port + outward * OUT_PULL * span + new Vector2(0, ARCH * span);
        var intoCrown = tip + outOfCrown * (Maths.Clamp01(-Vector2.Dot(along, outOfCrown)) * IN_PULL * span);

        int samples = Math.Clamp(Maths.RoundInt(2 * span), SAMPLES_MIN, SAMPLES_MAX);
        int lastX = int.MinValue, lastY = 0;
        float amp = Math.Min(span / 70, 1) * WAVE_AMP;
        var side = new Vector2(-outward.Y, outward.X);
        var last = port;
        for (int j = 0; j <= samples; j++)
        {
            float share = (float)j / samples, hump = Maths.Sin(Maths.PI * share);
            float phase = 1.9f * i + (WAVE_RUN * share - WAVE_SPEED * clock) * 2 * Maths.PI;
            float wave = hump * hump * amp * Maths.Sin(phase) * t;
            var at = Maths.Bezier(port, fromBody, intoCrown, tip, share) + side * wave;
            int x = Maths.RoundInt(at.X) + RX, y = Maths.RoundInt(at.Y) + RY;
            if (x == lastX && y == lastY) continue;
            var color = share < 0.3f ? BODY : share < 0.72f ? BODY_LIT : LIT;
            // Fills the corner of a slanting step, so that the line has no gaps.
            if (lastX != int.MinValue && x != lastX && y != lastY) tex[lastX, y] = color;
            tex[x, y] = color;
            if (share < 0.75f) Shade(x, y - 1);
            (lastX, lastY, last) = (x, y, at);
        }
        // The hand points the way that the curve's end runs.
        var ahead = last - Maths.Bezier(port, fromBody, intoCrown, tip, 0.92f);
        DrawHand(i, lastX, lastY, ahead.LengthSquared() < 0.01f ? outOfCrown : ahead, t);
    }

    /// <summary>
    /// Returns the place that tendril i reaches for: each has its own part of the crown, which it strokes and dips into.
    /// </summary>
    Vector2 Target(int i, Vector2 port, Vector2 crown, Vector2 spread, float big)
    {
        float d = Math.Max(1, Vector2.Distance(crown, port));
        Vector2 to = (crown - port) / d, across = new(-to.Y, to.X);
        float wide = (spread * across).Length(), deep = (spread * to).Length();
        float fan = Math.Min((FAN_SMALL - (FAN_SMALL - FAN_BIG) * big) * wide, 0.6f * d);
        float aside = ((ARMS - 1f - i) / (ARMS - 1) * 2 - 1) * fan + STROKE_SWING * Maths.Sin(1.27f * i + STROKE_SPEED * clock);
        aside = Math.Clamp(aside, -0.85f * wide, 0.85f * wide);

        float k = 0.5f * Maths.Sin(0.83f * i + DIP_SPEED * clock) + 0.5f, part = aside / Math.Max(wide, 1);
        float dip = (1 - (1 - DIP_BIG) * big) * (DIP_MIN + (DIP_MAX - DIP_MIN) * k) * deep;
        dip *= MathF.Sqrt(Math.Max(0, 1 - part * part));
        var target = crown + across * aside - to * dip;
        float reach = Vector2.Distance(target, port), longest = MAX_REACH + (REACH_BIG - MAX_REACH) * big;
        return reach > longest ? port + (target - port) * (longest / reach) : target;
    }

    void DrawHand(int i, int x, int y, Vector2 ahead, float t)
    {
        float middle = Maths.Atan2(ahead.Y, ahead.X) * Maths.TO_DEGREES;
        for (int k = 0; k < FINGERS; k++)
        {
            float angle = middle + (k - 1) * 30 + 14 * Maths.Sin(1.3f * k + 3.1f * clock + i);
            DrawFinger(x, y, angle / Maths.TO_DEGREES, (FINGER_LEN + 1.4f * Maths.Sin(1.7f * k + 2.7f * clock + i)) * t);
        }
    }

    void DrawFinger(int x0, int y0, float angle, float length)
    {
        int px = x0, py = y0, steps = Math.Max(1, Maths.RoundInt(2 * length));
        for (int s = 1; s <= steps; s++)
        {
            float l = 0.5f * s;
            int x = x0 + Maths.RoundInt(Maths.Cos(angle) * l), y = y0 + Maths.RoundInt(Maths.Sin(angle) * l);
            if (x == px && y == py) continue;
            if (x != px && y != py) tex[px, y] = LIT;
            tex[x, y] = l > length - 1 ? GLASS_LIT : LIT;
            (px, py) = (x, y);
        }
    }

    /// <summary>Draws a pixel of the tendril's dark edge, unless something is drawn there already.</summary>
    void Shade(int x, int y)
    {
        if (tex[x, y].A == 0) tex[x, y] = DEEP;
    }

    static Vector2 Unit(Vector2 v) => v / Math.Max(v.Length(), 0.01f);
}
