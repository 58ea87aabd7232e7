namespace Tarnwel;

// How a bolt of the cannon looks: a crackling head, a rippling tail, and a thread back to the muzzle.
public sealed partial class TitanFx
{
    /// <summary>Steps in which the bolt's tail fades out, with a puff at each but the last, and pixels of a step.</summary>
    const int BOLT_TAIL = 12, BOLT_TAIL_STEP = 5;

    static void DrawBolt(Painter painter, in Bolt bolt)
    {
        Vector2 head = bolt.Pos, ahead = new(bolt.Dir, 0);
        float flicker = 0.8f + 0.2f * Maths.Sin(70 * bolt.Age);
        painter.PixelLine(bolt.Start, head, PLASMA[1].WithAlpha(0.5f), ORDER, unlit: true);
        for (int n = BOLT_TAIL - 1; n > 0; n--)
        {
            float far = (float)n / BOLT_TAIL, ripple = 1.5f * far * Maths.Sin(40 * bolt.Age + n);
            var color = Ramp(PLASMA, Maths.Lerp(0.25f, 1, far)).WithAlpha(0.9f * (1 - far));
            var at = head - new Vector2(BOLT_TAIL_STEP * n * bolt.Dir, ripple);
            painter.PixelSoft(at, flicker * Maths.Lerp(8, 2, far), color, ORDER + 1, unlit: true);
        }
        painter.Glow(head, 44 * flicker, PLASMA[2].WithAlpha(0.5f), ORDER);
        painter.Glow(head, 20, PLASMA[1].WithAlpha(0.55f), ORDER + 1);
        painter.PixelSoft(head, 9 * flicker, PLASMA[2].WithAlpha(0.9f), ORDER + 2, unlit: true);
        painter.PixelSoft(head + 2 * ahead, 6, PLASMA[1], ORDER + 3, unlit: true);
        painter.PixelSoft(head + 3 * ahead, 3, PLASMA[0], ORDER + 4, unlit: true);
        for (int i = 0; i < 3; i++) Crackle(painter, head, luck: bolt.Age + 10 * i);
    }

    /// <summary>Draws a short arc of three bends. Its shape depends on "luck", so that it stands still in a pause.</summary>
    static void Crackle(Painter painter, Vector2 from, float luck)
    {
        float angle = 2 * Maths.PI * Maths.Hash01(luck);
        for (int bend = 0; bend < 3; bend++)
        {
            angle += Maths.Lerp(-0.8f, 0.8f, Maths.Hash01(luck + bend + 1));
            var to = from + Maths.Direction(angle) * Maths.Lerp(4, 7, Maths.Hash01(luck + bend + 5));
            painter.PixelLine(from, to, PLASMA[bend == 0 ? 0 : 1], ORDER + 4, unlit: true);
            from = to;
        }
    }
}
