/*
 * Draws each tracked chassis twice over through the two routines handed to Family: one from the
 * side, by frame and by how far it is parked, and one turning on the spot, by TurnView. Both build
 * on the same loop and fender outlines, so a change of half or tall reaches both. Parts are laid
 * on in order from the back to the front, and that order decides what stays visible.
 */
using static Tarnwel.Art.Form;
using static Tarnwel.Art.ParkingChassis;
using static Tarnwel.Art.RobotChassis;
using static Tarnwel.Art.Shapes;
using static Tarnwel.Art.WalkerKit;

namespace Tarnwel.Art;

/// <summary>Robots' chassis with tracks. Parked, a track is held by wedges or hidden by armour.</summary>
static class TrackChassis
{
    public static readonly Sheet[] Sheets =
    [
        .. Tracks("chassis_worker_tracks", Worker, mount: 17, half: 16, tall: 12),
        .. Tracks("chassis_garden_tracks", Gardener, mount: 13, half: 15, tall: 10),
        .. Tracks("chassis_tracks", Soldier, mount: 16, half: 19, tall: 12),
    ];

    static Sheet[] Tracks(string name, Livery livery, int mount, int half, int tall)
    {
        // The end arcs have this radius and their centres lie at r - half and half - r, so the
        // loop spans -half to half. For the worker r is 6 and the centres are at -10 and 10; half
        // must stay above r.
        float r = tall / 2f;
        var loop = Capsule(V(r - half, r), V(half - r, r), r);
        var fender = Chamfer(2 - half, tall, 2 * half - 4, 2, cut: 1.5f);
        return Family(name, mount, (p, frame, parked) =>
        {
            // Pixels that the track has moved.
            int roll = frame % Walk * 2;
            Belly(p, mount, livery);
            var band = p.AddSmooth(loop.Flat(), Ramp.Gunmetal);
            var inside = p.Mark(Capsule(V(r - half, r), V(half - r, r), r - 2).Flat(), Ramp.Rubber.Darker(1));
            // The lower run shifts back by roll and the upper one ahead, as on a track that drives
            // to the right. Cleats repeat every 8 pixels, and the range reaches well past the
            // track so that the shift bares neither end.
            for (int x = -40; x < 40; x += 8)
                p.Brighten(band.Less(inside).And(Box(x - roll, 0, 4, r).Or(Box(x + roll, r, 4, r))), by: 1);
            // With three spokes, the rim of a large wheel is as fast as the track.
            foreach (int side in (int[])[-1, 1])
                Wheel(p, V(side * (half - r), r), r - 2.2f, roll, Ramp.Ivory, spokes: tall > 10 ? 3 : 2);
            foreach (int x in half > 16 ? (int[])[-4, 4] : [0]) Wheel(p, V(x, r), 2.4f, roll, livery.Trim);
            if (livery == Soldier) Skirts(p, livery, 4 - half, half - 4, tall, parked, deep: 7);
            else Chocks(p, livery, half, tall, parked);
            p.Mark(fender, livery.Trim.Brighter(1));
        }, (p, view) =>
        {
            // The far track goes under the belly, except from the front, where both stand beside
            // it and are drawn after it.
            if (!view.Frontal) Track(-Gauge, roll: 1);
            TurnedBelly(p, view, mount, livery, deep: 9);
            if (view.Frontal) Track(-Gauge, roll: 1);
            Track(Gauge, roll: -1);

            // Both tracks run against each other, which turns the chassis on the spot.
            void Track(float across, int roll)
            {
                var (far, near) = (across - 3.5f, across + 3.5f);
                var tread = p.AddSmooth(view.Thick(loop, far, near), Ramp.Gunmetal.Brighter(.5f));
                int move = roll * view.Frame;
                // The mask keeps the shift within 0 to 3 for negative moves too: -1 & 3 is 3.
                // Starting at -4 fills the rows that an upward shift leaves open at the bottom.
                for (int y = -4; y < tall; y += 4) p.Brighten(tread.And(Rows(y + (move & 3), y + (move & 3) + 2)), by: -1);
                if (across > 0 && !view.Frontal) Face(near);
                p.Add(view.Thick(fender, far - .5f, near + .5f), livery.Trim.Brighter(1));
            }

            void Face(float near)
            {
                p.Mark(view.Seen(loop.Flat(), near), Ramp.Gunmetal.Brighter(.5f));
                p.Mark(view.Seen(Capsule(V(r - half, r), V(half - r, r), r - 2).Flat(), near), Ramp.Rubber.Darker(1));
                foreach (int side in (int[])[-1, 1]) TurnedWheel(p, view, V(side * (half - r), r), r - 2.2f, near);
                foreach (int x in half > 16 ? (int[])[-4, 4] : [0])
                    p.Mark(view.Seen(Ball(V(x, r), 2.4f).Flat(), near), livery.Trim.Brighter(1));
            }
        });
    }

    /// <summary>Wedges that arms put down from the fender, to hold a track at both ends.</summary>
    static void Chocks(Piece p, Livery livery, int half, int tall, float parked)
    {
        if (parked == 0) return;
        // The wedge reaches the ground at three quarters of parking, and Max holds it there. With
        // tall 12, high is 5 at .25, 3 at .5 and 0 from .75 on. It stays a pixel out until parked
        // is 1, then closes in.
        float high = MathF.Round((tall - 4) * Math.Max(0, 1 - parked / .75f)), away = parked < 1 ? 1 : 0;
        foreach (int side in (int[])[-1, 1])
        {
            float x = side * (half - 1 + away);
            // The arm's top stays at tall, under the fender, while it lengthens; it is gone once
            // parked is 1.
            if (parked < 1) Edged(p, Box(side > 0 ? x - 2 : x + 1, high + 3, 1, tall - high - 3), Ramp.SteelLight.Brighter(1));
            Edged(p, Poly(x, high, x, high + 4, x - side * 2, high + 4, x - side * 7, high),
                (livery == Worker ? Ramp.Hazard : Ramp.Bark).Brighter(1));
        }
    }
}
