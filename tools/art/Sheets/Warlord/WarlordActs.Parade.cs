using static Tarnwel.Art.WarlordLeg;
using static Tarnwel.WarlordData;

namespace Tarnwel.Art;

// At the parade he stands tall on stretched legs, heels together.
static partial class WarlordActs
{
    /// <summary>Height of his cap's rim while his legs are stretched.</summary>
    const float TallRim = 50;

    /// <summary>Height of his cap's rim in each frame in which he stretches his legs.</summary>
    static readonly float[] Stretch =
        [22, 22, 22.47f, 23.65f, 25.43f, 27.69f, 30.3f, 33.15f, 36.12f, 39.08f, 42.4f, 45.61f, 48.12f, 49.72f, 50.34f, TallRim];

    /// <summary>Where each foot stands at attention, and the frame in which it leaves its rest for there.</summary>
    static readonly (float X, int Frame)[] Heels = [(-7, 3), (7, 8), (-2.5f, 7), (2.5f, 1)];

    /// <summary>He stands to attention, and then raises a hand. Each of the two takes SaluteN frames.</summary>
    public static WarlordPose Salute(int f) => f < SaluteN ? ToAttention(f) : RaiseHand(f - SaluteN);

    static WarlordPose ToAttention(int f) =>
        new WarlordPose(Stretch[f]) { WhiskerLift = Keys(f, (0, 0), (8, -2), (15, 2)) }.With((p, i) =>
    {
        float t = Ease((f - Heels[i].Frame) / 5f);
        return p.Leg(i, new(float.Lerp(All[i].RestX, Heels[i].X, t), 4 * MathF.Sin(t * MathF.PI)));
    });

    /// <summary>The foreleg flies to the cap's peak, and the other three click their heels so that the cap jumps.</summary>
    static WarlordPose RaiseHand(int f) =>
        new WarlordPose(TallRim)
        {
            Gloved = f > 3, CapShift = (0, Rounded(Keys(f, (7, 0), (9, 3), (12, 0)))), WhiskerLift = Keys(f, (6, 2), (9, -2), (13, 0)),
        }.With((p, i) =>
        {
            var leg = p.Leg(i, new(Heels[i].X, i == Fore ? 0 : Keys(f, (5, 0), (7, 4), (9, 0))));
            if (i != Fore) return leg;
            var raised = leg.Held(kneeOut: 28, kneeY: TallRim - 4, footOut: 16, footY: TallRim + 5, bow: -1);
            return leg.Toward(raised, Ease(f / 8f));
        });

    /// <summary>Two legs go up in each step.</summary>
    public static WarlordPose March(int f)
    {
        float step = f % MarchStep / (float)MarchStep;
        var pose = new WarlordPose(TallRim - .5f + .5f * MathF.Cos(step * MathF.Tau)) { WhiskerLift = 2 + Wave(step) };
        return pose.With((p, i) =>
            p.Leg(i, new(Heels[i].X, (i is Fore or InnerHind) == (f < MarchStep) ? 9 * MathF.Sin(step * MathF.PI) : 0)));
    }
}
