using static Tarnwel.Art.Form;

namespace Tarnwel.Art;

/// <summary>
/// The pilot on the long way from the walker's cabin down its ladder and up the titan's, and back. The game's BoardingScript
/// says where each drawing goes, in the same spans of frames as here.
/// </summary>
static class LadderClimb
{
    public static readonly Sheet[] Sheets =
    [
        new("astro_board", 40, 24, frames: 480, foot: (20, 3), (c, i) =>
        {
            switch (i)
            {
                // He looks round, gets up and walks out to the walker's ladder.
                case < 12: Seated(c, turn: i / 4); break;
                case < 20: Left(c, InDoor with { Turn = 2 }); break;
                case < 46: Left(c, AstronautMoves.Walk((i - 20) / 26f) with { Turn = i < 32 ? 2 : i < 36 ? 1 : 0 }); break;
                // He climbs down and runs over to the titan.
                case < 59: Turns(c, (i - 46) / 12f); break;
                case < 128: Climbs(c, rung: 8 - (i - 59) * 8 / 69f); break;
                case < 145: Left(c, Walks(i - 128, frames: 17, pixels: 7)); break;
                case < 185: Left(c, Runs(i - 145, frames: 40, pixels: 43)); break;
                // He climbs up the titan and sits down on it.
                case < 210: Left(c, AstronautMoves.Walk((i - 185) / 25f)); break;
                case < 321: Climbs(c, rung: (i - 210) * 16 / 111f); break;
                case < 348: Left(c, Walks(i - 321, frames: 27, pixels: 14)); break;
                case < 414: Astronaut.Paint(c,
                    Posture.Mix(Posture.Stands, AstronautMoves.Sits, Noise.Ease(Math.Min(1, (i - 348) / 16f)))); break;
                // Played before all these: he sits in the walker while its canopy opens.
                default: Seated(c, turn: 0); break;
            }
        }),
        new("astro_leave", 40, 24, frames: 567, foot: (20, 3), (c, i) =>
        {
            switch (i)
            {
                // He gets up from the titan, climbs down and runs back.
                case < 41: Astronaut.Paint(c,
                    Posture.Mix(AstronautMoves.Sits, Posture.Stands, Noise.Ease(Math.Clamp((i - 20) / 20f, 0, 1)))); break;
                case < 76: Astronaut.Paint(c, Walks(i - 41, frames: 35, pixels: 14)); break;
                case < 241: Climbs(c, rung: 16 - (i - 76) * 16 / 165f); break;
                case < 273: Astronaut.Paint(c, Walks(i - 241, frames: 32, pixels: 8)); break;
                case < 318: Astronaut.Paint(c, Runs(i - 273, frames: 45, pixels: 48)); break;
                // He climbs up the walker. The game also plays 318 to 416 backwards, on the rocket's ladder.
                case < 343: Turns(c, (i - 318) / 24f, right: true); break;
                case < 417: Climbs(c, rung: (i - 343) * 8 / 74f); break;
                // Three more rungs, counted from 0 again.
                case < 447: Climbs(c, rung: (i - 417) * 3 / 30f); break;
                // He steps into the cabin and sits down.
                case < 471: Left(c, AstronautMoves.Walk((i - 447) / 24f) with { Turn = 4 - (i - 447) / 8 }); break;
                case < 479: Left(c, InDoor with { Turn = 2 }); break;
                default: Seated(c, turn: Math.Max(0, 2 - (i - 479) / 8)); break;
            }
        }),
    ];

    /// <summary>
    /// Pixels from the walker's place, ahead and up, at which the game puts these drawings while he sits or has just got up. His
    /// seat is further ahead, so they show him off their middle.
    /// </summary>
    static readonly Vector2 sceneSeat = V(6, 43);

    /// <summary>He stands in the open cabin, 8 pixels ahead of sceneSeat: BoardingScript.DOOR from the walker's middle.</summary>
    static Posture InDoor => Posture.Stands.Moved(V(8, 0));

    /// <summary>
    /// His posture in one frame of a way that is "pixels" long and takes "frames". Two steps take him 10 pixels at a walk, and 16 at
    /// a run.
    /// </summary>
    static Posture Walks(int frame, int frames, int pixels) => AstronautMoves.Walk(frame * pixels / (float)frames / 10);
    static Posture Runs(int frame, int frames, int pixels) => AstronautMoves.Run(frame * pixels / (float)frames / 16);

    /// <summary>Paints him facing left.</summary>
    static void Left(Canvas c, Posture posture)
    {
        var right = c.Layer();
        Astronaut.Paint(right, posture);
        c.Lay(right.Mirrored());
    }

    /// <summary>Paints him in the walker's seat, facing left.</summary>
    /// <param name="turn">How far his helmet is turned, as in <see cref="Posture"/>.</param>
    static void Seated(Canvas c, int turn)
    {
        var right = c.Layer();
        Pilot.Seated(right, LegsHull.Glass(more: -1).Moved(-sceneSeat.X, -sceneSeat.Y),
            LegsHull.Helmet - sceneSeat, turn, outlined: false);
        c.Lay(right.Mirrored());
    }

    /// <summary>On a ladder, seen from behind.</summary>
    static readonly Posture grips = new(Head: V(0, 11.6f), Hip: V(0, 5),
        NearFoot: V(-1.8f, 0), FarFoot: V(1.8f, 0), NearHand: V(-4.6f, 10.5f), FarHand: V(4.6f, 10.5f), Turn: 5);

    /// <summary>Turns him to a ladder, with his back to the viewer, from where he faces at first; t from 0 to 1.</summary>
    /// <param name="right">Whether he faces right at first, and not left.</param>
    static void Turns(Canvas c, float t, bool right = false)
    {
        var posture = Posture.Mix(Posture.Stands, grips, Noise.Ease(t));
        if (right) Astronaut.Paint(c, posture);
        else Left(c, posture);
    }

    /// <summary>Paints him on a ladder. For each rung the hand and foot of one side move, then he rests.</summary>
    /// <param name="rung">Rungs between him and the ladder's foot, with the share of the one that he is climbing.</param>
    static void Climbs(Canvas c, float rung)
    {
        // 2.2, like BoardingScript's JERK: the step fills less than half of a rung's time.
        float whole = MathF.Floor(rung), side = Noise.Ease(Math.Min(1, (rung - whole) * 2.2f));
        if (((int)whole & 1) == 1) side = 1 - side;
        Astronaut.Paint(c, grips with
        {
            NearFoot = grips.NearFoot + V(0, 2.6f * side), FarFoot = grips.FarFoot + V(0, 2.6f * (1 - side)),
            NearHand = grips.NearHand + V(0, 3 * (1 - side)), FarHand = grips.FarHand + V(0, 3 * side),
            Head = grips.Head + V(side * .8f - .4f, 0),
        });
    }
}
