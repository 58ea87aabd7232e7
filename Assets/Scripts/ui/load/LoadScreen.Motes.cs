namespace Tarnwel;

// Dust from behind the robot, and sparks from the end of the lit rail.
public sealed partial class LoadScreen
{
    /// <summary>Dust and sparks that can exist at once.</summary>
    const int MOTES = 32;

    /// <summary>Seconds between two motes of dust at full speed, and between two sparks.</summary>
    const float DUST_EVERY = 0.05f, SPARK_EVERY = 0.07f;

    /// <summary>Speed of the robot at which it stirs up the most dust, in pixels per second.</summary>
    const float FULL_SPEED = 40;

    /// <summary>Rate at which a mote slows down, per second.</summary>
    const float DRAG = 2.5f;

    static readonly Color DUST = new(0.55f, 0.50f, 0.45f, 1);

    struct Mote
    {
        public Image Image;

        /// <summary>Place and speed per second, in pixels of the loading screen's drawing; y is up.</summary>
        public Vector2 At, Speed;

        /// <summary>Seconds that the mote has lived, and that it lives in all; a life of 0 marks a free place.</summary>
        public float Age, Life;
        public Color Color;
    }

    /// <summary>The motes. A new one takes the place of the oldest.</summary>
    readonly Mote[] motes = new Mote[MOTES];
    int moteNext;

    /// <summary>Seconds until the next dust and the next spark. A slow robot's dust waits longer.</summary>
    float dustT, sparkT;

    void MakeMotes()
    {
        for (int i = 0; i < MOTES; i++) motes[i].Image = NewImage("mote", Color.White);
        FreeMotes();
    }

    void FreeMotes()
    {
        for (int i = 0; i < MOTES; i++) Free(ref motes[i]);
    }

    static void Free(ref Mote mote)
    {
        mote.Life = 0;
        mote.Image.Enabled = false;
    }

    /// <summary>Throws up dust behind the robot, more of it the faster it goes, and sparks at the end of the lit rail.</summary>
    /// <param name="x">Place of the robot's middle.</param>
    /// <param name="lit">Pixels of the rail that are lit, from its left end.</param>
    void ThrowDust(float x, float lit, float dt)
    {
        float pace = float.IsNaN(lastX) ? 0 : Maths.Clamp01(Math.Abs(x - lastX) / dt / FULL_SPEED);
        if ((dustT -= pace * dt) <= 0)
        {
            dustT = DUST_EVERY;
            Emit(new(x - legsBack + 1, RAIL_TOP + 1), RandomSpeed(-24, -10, 6, 16), SharedRandom.Range(0.35f, 0.6f), DUST);
        }
        if ((sparkT -= dt) <= 0)
        {
            sparkT = SPARK_EVERY;
            Emit(new(TRACK_X + lit, RAIL_Y), RandomSpeed(-8, 8, -24, -10), SharedRandom.Range(0.25f, 0.45f), LIT);
        }
    }

    /// <summary>Returns a random speed: x from left to right, y from down to up.</summary>
    static Vector2 RandomSpeed(float left, float right, float down, float up) =>
        new(SharedRandom.Range(left, right), SharedRandom.Range(down, up));

    void Emit(Vector2 at, Vector2 speed, float life, Color color)
    {
        ref var mote = ref motes[moteNext];
        moteNext = (moteNext + 1) % MOTES;
        (mote.At, mote.Speed, mote.Age, mote.Life, mote.Color) = (at, speed, 0, life, color);
        Draw(mote);
        mote.Image.Enabled = true;
    }

    void MoveMotes(float dt)
    {
        for (int i = 0; i < MOTES; i++)
        {
            ref var mote = ref motes[i];
            if (mote.Life <= 0) continue;
            mote.Age += dt;
            if (mote.Age >= mote.Life)
            {
                Free(ref mote);
                continue;
            }
            mote.Speed *= 1 - Maths.Clamp01(DRAG * dt);
            mote.At += mote.Speed * dt;
            Draw(mote);
        }
    }

    void Draw(in Mote mote)
    {
        Put(mote.Image, mote.At.X, mote.At.Y, 1, 1);
        mote.Image.Color = mote.Color.WithAlpha(mote.Color.A * (1 - mote.Age / mote.Life));
    }
}
