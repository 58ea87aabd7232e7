namespace Tarnwel;

// A flock flies straight on in slow waves. Now and then all its birds glide and sink, and then flap back up.
public sealed partial class SkyBirds
{
    /// <summary>Seconds of flapping between two glides.</summary>
    const float GLIDE_GAP_MIN = 4, GLIDE_GAP_MAX = 11;

    /// <summary>Seconds of a glide.</summary>
    const float GLIDE_MIN = 1.2f, GLIDE_MAX = 2.6f;

    /// <summary>Pixels per second by which a flock sinks in a glide, and climbs back when it flaps.</summary>
    const float GLIDE_SINK = 2.5f, FLAP_CLIMB = 1.5f;

    /// <summary>Each bird also bobs by itself: height in pixels, and seconds of one swing.</summary>
    const float SWAY_AMP = 1.2f, SWAY_T = 4;

    /// <summary>Seconds in which a flock fades in or out.</summary>
    const float FADE_TIME = 3;

    /// <summary>Pixels by which the view must have left a flock behind for it to be removed.</summary>
    const float LEFT_BEHIND = 200;

    sealed class Flock
    {
        public readonly Bird[] Birds = new Bird[MAX_BIRDS];
        public bool On, Gliding;
        public int Kind, Count;

        /// <summary>
        /// Direction of flight (−1 for left, 1 for right), the leader's place, and pixels per second. X isn't the world's: on the
        /// screen the flock is at X − Parallax × the camera's x.
        /// </summary>
        public float Dir, X, Y, Speed;

        /// <summary>Height of the flock's slow waves in pixels, and their radians per second.</summary>
        public float WaveAmp, WaveW;

        /// <summary>Seconds of flight, counted from a random number; and seconds until the next glide begins or ends.</summary>
        public float Age, GlideT;

        /// <summary>Pixels above the flock's usual height: below 0 from a glide until it has climbed back.</summary>
        public float Sink;

        /// <summary>Opacity, 0 to 1.</summary>
        public float A;

        /// <summary>Share of the camera's movement by which the flock shifts on the screen.</summary>
        public float Parallax;

        /// <summary>Half the size of a bird.</summary>
        public Vector2 Half;
    }

    sealed class Bird
    {
        public SpriteRenderer Sr;

        /// <summary>Place relative to the leader, with X in the direction of flight.</summary>
        public Vector2 Offset;

        /// <summary>Frame of the wing beat, with its fraction.</summary>
        public float T;

        /// <summary>Frames per second of the wing beat.</summary>
        public float Fps;

        /// <summary>Where the bird is in its bobbing, in radians.</summary>
        public float Sway;
    }

    /// <param name="opacity">Opacity of birds in the present light and dust, 0 to 1.</param>
    void Fly(Flock f, float dt, float camX, float opacity)
    {
        f.X += f.Dir * f.Speed * dt;
        f.Age += dt;
        float ahead = f.Dir * (f.X - f.Parallax * camX);
        if ((ahead > reachX + MARGIN + TAIL || ahead < -reachX - LEFT_BEHIND) && !FlockSeen(f, camX))
        {
            Park(f);
            return;
        }
        if ((f.GlideT -= dt) <= 0)
        {
            f.Gliding = !f.Gliding;
            f.GlideT = f.Gliding ? Vary(GLIDE_MIN, GLIDE_MAX) : Vary(GLIDE_GAP_MIN, GLIDE_GAP_MAX);
        }
        f.Sink = f.Gliding ? f.Sink - GLIDE_SINK * dt : Maths.Toward(f.Sink, 0, FLAP_CLIMB * dt);
        f.A = Maths.Toward(f.A, opacity, dt / FADE_TIME);
        for (int i = 0; i < f.Count; i++) Flap(f, f.Birds[i], dt);
    }

    /// <summary>Beats a bird's wings. In a glide they beat on until they are held out.</summary>
    void Flap(Flock f, Bird bird, float dt)
    {
        var frames = sheets[f.Kind];
        int count = frames.Length, glide = KINDS[f.Kind].GlideFrame, was = (int)bird.T;
        if (count == 0) return;
        bird.T = Maths.Repeat(bird.T + bird.Fps * dt, count);
        if (f.Gliding && (was == glide || Passed(was, (int)bird.T, glide, count))) bird.T = glide;
        (bird.Sr.Sprite, bird.Sr.Color, bird.Sr.Enabled) =
            (frames[(int)bird.T % count], Color.White.WithAlpha(f.A), f.A > 0.004f);
    }

    /// <summary>Whether an animation of "count" frames has passed a frame on its way between two others.</summary>
    static bool Passed(int from, int to, int frame, int count) =>
        (frame + count - from) % count is > 0 and var way && (to + count - from) % count >= way;

    static Vector2 BirdSpot(Flock f, Bird bird)
    {
        float wave = f.WaveAmp * Maths.Sin(f.Age * f.WaveW) + SWAY_AMP * Maths.Sin(bird.Sway + f.Age * MathF.Tau / SWAY_T);
        return new(f.X + f.Dir * bird.Offset.X, f.Y + f.Sink + bird.Offset.Y + wave);
    }

    static void Park(Flock f)
    {
        f.On = false;
        foreach (var bird in f.Birds) bird.Sr.Enabled = false;
    }
}
