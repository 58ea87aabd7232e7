using static Tarnwel.ShuttlePlasmaData;

namespace Tarnwel;

// Flakes of the heat shield that the air tears off and carries up along the pod.
public sealed partial class ShuttlePlasma
{
    /// <summary>
    /// A glowing flake. At: its place in pixels from the pod's foot. V: its speed in pixels per second. Life and Age: seconds.
    /// </summary>
    record struct Ember(Vector2 At, Vector2 V, float Life, float Age = 0);

    /// <summary>Maximum number of embers at a time.</summary>
    const int EMBER_MAX = 120;

    /// <summary>Places that are tried for new embers in a frame.</summary>
    const int TRIES = 64;

    /// <summary>The longest trail in pixels.</summary>
    const int TRAIL_MAX = 6;

    /// <summary>Upward acceleration of an ember, in pixels per second squared.</summary>
    const float EMBER_ACC = 900;

    /// <summary>Embers per second at full heat: a part that grows with the heat, and one that grows with its square.</summary>
    const float EMBERS_WARM = 10, EMBERS_HOT = 110;

    /// <summary>Seconds of flight that a trail shows.</summary>
    const float TRAIL_TIME = 0.0175f;

    /// <summary>Opacity of the trail behind an ember that is nearly out.</summary>
    const float TRAIL_DIM = 0.6f;

    /// <summary>Indices of the pixels at the edge of the pod's lower part, from which embers fly.</summary>
    readonly List<int> rim = [];

    readonly List<Ember> embers = new(EMBER_MAX);

    /// <summary>Embers that are due; the fraction waits for the next frame.</summary>
    float emberAcc;

    /// <summary>Lists the pod's pixels that have a free neighbour at a side or below.</summary>
    void FindRim()
    {
        for (int y = Shoulder; y < H - 1; y++)
            for (int i = y * W + 1; i < (y + 1) * W - 1; i++)
                if (OnPod(i) && !(OnPod(i - 1) && OnPod(i + 1) && OnPod(i + W))) rim.Add(i);
    }

    /// <summary>Moves and draws the embers, and sheds new ones.</summary>
    void Embers(float dt, float heat, Vector2 foot)
    {
        for (int i = embers.Count - 1; i >= 0; i--)
        {
            var ember = embers[i];
            ember.Age += dt;
            ember.V += new Vector2(0, EMBER_ACC * dt);
            ember.At += ember.V * dt;
            if (ember.Age >= ember.Life) embers.RemoveAt(i);
            else embers[i] = ember;
        }
        if (Visible && rim.Count > 0) Shed((EMBERS_WARM * heat + EMBERS_HOT * heat * heat) * dt);
        if (Painter.I is not { } painter) return;
        foreach (var ember in embers) Draw(painter, ember, Maths.Round(foot + ember.At));
    }

    /// <summary>Starts new embers where the sheath of fire around the pod burns, but not close to its two ends.</summary>
    void Shed(float count)
    {
        var (head, tail) = Fronts;
        emberAcc += count;
        for (int tries = 0; emberAcc >= 1 && tries < TRIES; tries++)
        {
            int pixel = rim[rnd.Next(rim.Count)];
            if (DistanceFromNose(pixel) <= tail + GrowSoft / 2 || DistanceFromNose(pixel) >= head - GrowSoft / 2) continue;
            emberAcc--;
            if (embers.Count >= EMBER_MAX) continue;
            int x = pixel % W - W / 2, y = H - 1 - Below - pixel / W, side = Maths.Side(x);
            var at = new Vector2(x + Vary(-0.5f, 0.5f) + side * Vary(2, 5), y - Vary(1, 3));
            var v = new Vector2(side * Vary(10, 70), Vary(120, 380));
            embers.Add(new(at, v, Life: Vary(0.35f, 0.85f)));
        }
        emberAcc = Math.Min(emberAcc, 1);
    }

    void Draw(Painter painter, in Ember ember, Vector2 at)
    {
        int stage = 0, last = EmberColors.Length - 1;
        while (stage < last && ember.Age / ember.Life >= EmberColors[stage].Until) stage++;
        var color = EmberColors[stage].Color;
        painter.Rect(at, Vector2.One, color, order, unlit: true);

        int trail = Math.Min((int)(ember.V.Y * TRAIL_TIME), TRAIL_MAX);
        if (trail < 1) return;
        if (stage == last) color = color.WithAlpha(TRAIL_DIM);
        painter.Stretch(FadeSprite(), at + new Vector2(0.5f, -trail / 2f), new(1, trail), color, order, unlit: true);
    }
}
