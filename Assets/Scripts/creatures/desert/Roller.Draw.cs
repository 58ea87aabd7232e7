namespace Tarnwel;

// The beetle has sheets for every size of ball; the ball is a layer of its own.
public sealed partial class Roller
{
    /// <summary>The radius of the new pellet in each frame of mounting.</summary>
    static readonly float[] MOUNT_R = [0, 0, 0, 0, 0, 0, 0, 0.75f, 1, 1.25f, 1.5f, 1.75f, 2, 2.25f, 2.5f, 2.75f];

    /// <summary>
    /// Pictures for each radius of the ball, up to R (a full ball). Those of the beetle begin with R0 (a new pellet), those of
    /// the ball itself with 1.
    /// </summary>
    readonly Sprite[][] roll = new Sprite[R + 1][], ram = new Sprite[R + 1][], balls = new Sprite[R + 1][];
    Sprite[] tumble, run, mount;
    SpriteRenderer ball;

    void Dress()
    {
        for (int r = 1; r <= R; r++) balls[r] = Tex.Frames("roller_ball_" + r);
        for (int r = R0; r <= R; r++) (roll[r], ram[r]) = (Tex.Frames("roller_roll_" + r), Tex.Frames("roller_ram_" + r));
        (tumble, run, mount) = (Tex.Frames("roller_tumble"), Tex.Frames("roller_run"), Tex.Frames("roller_mount"));
        MakeSprite(roll[R0], Band + L_MAIN);
        ball = Object.AddSprite("ball", World.LitMaterial, Band + L_MAIN - 1);
    }

    /// <summary>Returns the present frame of an act that takes this many seconds.</summary>
    int FrameIn(float time) => Math.Min(FRAMES - 1, (int)(Progress(time) * FRAMES));

    void Draw()
    {
        int size = Math.Max(R0, BallR);
        var (sheet, frame) = act switch
        {
            Act.Roll => (roll[size], (int)(rollPhase * FRAMES) % FRAMES),
            Act.Ram => (ram[size], FrameIn(RAM_TIME)),
            Act.Tumble => (tumble, FrameIn(TUMBLE_TIME)),
            Act.Run => (run, (int)(runPhase * FRAMES) % FRAMES),
            _ => (mount, FrameIn(MOUNT_TIME)),
        };
        SetSheet(sheet);
        Frame = frame;
        Spr.FlipX = face < 0;
        int radius = act == Act.Mount ? (int)MathF.Round(MOUNT_R[frame]) : HasBall ? BallR : 0;
        DrawBall(radius, act == Act.Ram ? RAM_DX[frame] : 0);
    }

    void DrawBall(int radius, float thrust)
    {
        var turns = balls[radius];
        ball.Enabled = turns is { Length: > 0 };
        if (!ball.Enabled) return;
        ball.Sprite = turns[(int)(Maths.Repeat(ballAng / (2 * Maths.PI), 1) * turns.Length) % turns.Length];
        ball.FlipX = face < 0;
        ball.Object.LocalPosition = new((thrust + radius + BALL_GAP) * face, 0);
        ball.Color = new(1, 1 - 0.25f * ballFlash, 1 - 0.4f * ballFlash);
    }
}
