namespace Tarnwel;

// A standing pile looks alive: it has a wind of its own, and something always rolls or trickles. None of it touches the play.
// Places are cells, the pixels of the pile's picture: y counts from its top downward.
public sealed partial class Blockade
{
    const int BITS_MAX = 160;

    /// <summary>What the blue channel of the ids picture marks.</summary>
    const byte VISOR_MARK = 1, LAMP_MARK = 2, HANG_MARK = 3;

    readonly List<Bit> bits = new(BITS_MAX);

    /// <summary>Cells in which the visors of buried robots blink.</summary>
    readonly List<Vector2> visors = [];

    /// <summary>The cells of the lamp and of the hook from which a wire hangs.</summary>
    Vector2? lamp, hang;

    /// <summary>Strength of the wind at the pile, and what it is changing to; below 0 it blows to the left.</summary>
    float wind = 1, windGoal = 1;

    /// <summary>Seconds on the clock of the lamp, the wire and the visors, and by how many the visors are ahead of it.</summary>
    float liveT, visorPhase;

    /// <summary>Seconds until the next of each event.</summary>
    float nextClod = 0.3f, nextMetal = 1.5f, nextTrickle = 0.8f, nextPuff = 0.2f, nextSpark = 2, nextSlide = 0.4f;

    void FindMarks()
    {
        for (int i = 0; i < idsSrc.Length; i++)
        {
            if (idsSrc[i].A == 0) continue;
            var cell = new Vector2(i % width, i / width);
            if (idsSrc[i].B == VISOR_MARK) visors.Add(cell);
            else if (idsSrc[i].B == LAMP_MARK) lamp = cell;
            else if (idsSrc[i].B == HANG_MARK) hang = cell;
        }
        visorPhase = Vary(0, 10);
        bug = new() { X = width / 2, Y = height / 2 };
    }

    void AnimateStanding(float dt)
    {
        liveT += dt;
        Blow(dt);
        if (Due(ref nextClod, dt, 0.5f, 1.4f)) Roll(BitKind.Clod);
        if (Due(ref nextMetal, dt, 2.2f, 4.5f)) Roll(BitKind.Shard);
        if (Due(ref nextTrickle, dt, 1.8f, 3.5f)) Trickle();
        if (Due(ref nextPuff, dt, 0.4f, 0.9f)) FootPuff();
        if (Due(ref nextSpark, dt, 2.5f, 5)) LampSparks();
        if (Due(ref nextSlide, dt, 0.5f, 1.2f)) Slide();
        DriftDust(dt);
        MoveBits(dt);
        MovePuffs(dt, drift: 2 * wind, rise: 0);
        StepBug(dt);
    }

    /// <summary>Turns the pile's own wind every four seconds or so. A strong wind of the weather takes its place.</summary>
    void Blow(float dt)
    {
        if (SharedRandom.Chance(0.25f * dt)) windGoal = -Maths.Side(windGoal) * Vary(0.6f, 1);
        if (Weather.I.Lives() && Math.Abs(Weather.I.Wind) > 0.5f) windGoal = Weather.I.Wind;
        wind = Maths.Lerp(wind, windGoal, 0.9f * dt);
    }

    void Add(Bit bit)
    {
        if (bits.Count < BITS_MAX) bits.Add(bit);
    }

    /// <summary>Adds a clod or a shard that starts high up and rolls downhill.</summary>
    void Roll(BitKind kind)
    {
        float x = Vary(6, width - 6);
        for (int tries = 1; tries < 20 && TopAt(x) >= 0.6f * height; tries++) x = Vary(6, width - 6);
        int top = TopAt(x), downhill = Math.Sign(TopAt(x + 1) - TopAt(x - 1));
        if (top == height) return;
        bool clod = kind == BitKind.Clod;
        Add(new(kind, x, top - 1)
        {
            Vx = (downhill == 0 ? SharedRandom.Side : downhill) * Vary(6, 12),
            C = clod ? ColorAt(x, top) : SHARD,
            Size = clod && !SharedRandom.Chance(0.6f) ? 2 : 1,
        });
    }

    /// <summary>Lets a string of grains pour down the half that faces the base.</summary>
    void Trickle()
    {
        for (int tries = 0; tries < 12; tries++)
        {
            int x = Side < 0 ? SharedRandom.Range(width / 2, width - 4) : SharedRandom.Range(4, width / 2), top = TopAt(x);
            if (top >= height - 10) continue;
            for (int i = 0, count = SharedRandom.Range(5, 12); i < count; i++)
                Add(new(BitKind.Trickle, x + 0.5f + Vary(-0.3f, 0.3f), top)
                {
                    Vx = -Side * Vary(1, 4), Vy = Vary(-2, 2), Delay = 0.07f * i, C = ColorAt(x, top),
                });
            return;
        }
    }

    /// <summary>Lets a few grains slip down the face that the player sees.</summary>
    void Slide()
    {
        for (int tries = 0; tries < 20; tries++)
        {
            float x = Vary(0.3f, 0.7f) * width, y = Vary(0.22f, 0.72f) * height;
            if (!Opaque(x, y)) continue;
            for (int i = 0, count = SharedRandom.Range(2, 5); i < count; i++)
                Add(new(BitKind.Slide, x + Vary(-0.6f, 0.6f), y)
                {
                    Vy = Vary(7, 14), Span = Vary(0.9f, 1.6f), Delay = 0.12f * i, C = ColorAt(x, y),
                });
            return;
        }
    }

    void FootPuff()
    {
        if (firstColumn < 0) return;
        float x = SharedRandom.Chance(0.5f) ? firstColumn + Vary(-2, 8) : lastColumn + Vary(-8, 2);
        AddPuff(x, height - 1.5f, radius: Vary(2, 3.5f), span: Vary(1.8f, 3.2f), vx: wind * Vary(1.5f, 4));
    }

    void LampSparks()
    {
        if (lamp is not { } at) return;
        for (int i = SharedRandom.Range(3, 6); i > 0; i--)
            Add(new(BitKind.Spark, at.X + 2, at.Y - 1)
            {
                Vx = -Side * Vary(-10, 18), Vy = Vary(-22, -6), Span = Vary(0.2f, 0.45f),
            });
    }

    void DriftDust(float dt)
    {
        const float MOTES_PER_SECOND = 26;
        if (dt <= 0) return;
        for (int i = Fx.Count(MOTES_PER_SECOND * Math.Abs(wind) * dt); i > 0; i--)
        {
            float x = Vary(8, width - 8);
            if (TopAt(x) > 0.55f * height) continue;
            Add(new(BitKind.Mote, x, TopAt(x) - 0.5f)
            {
                Vx = wind * Vary(10, 22), Vy = Vary(-2.5f, 1),
                Span = Vary(0.8f, 1.8f), Spin = Vary(0, 2 * Maths.PI), A = Vary(0.45f, 0.85f),
            });
        }
    }
}
