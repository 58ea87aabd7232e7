namespace Tarnwel;

// The hum of the drone's rotors, and the curls of air that they wash downward.
public partial class Drone
{
    /// <summary>The most curls of air at a time.</summary>
    const int CURLS = 40;

    /// <summary>Dots that a curl is drawn with.</summary>
    const int CURL_DOTS = 5;

    /// <summary>Pixels from the drone's claws to the place where a curl leaves a rotor: sideways and upward.</summary>
    const float ROTOR_X = 13, WASH_Y = 17;

    /// <summary>Height in pixels at which a curl meets the ground and turns aside.</summary>
    const float GROUND = 2;

    /// <summary>Speed in pixels per second above which the curls trail behind the drone.</summary>
    const float CRUISE = 30;

    /// <summary>Curls per second while they trail behind the drone, and while it is slower.</summary>
    const float CURLS_CRUISING = 9, CURLS_HOVERING = 12;

    /// <summary>Rate per second at which the air slows a curl.</summary>
    const float CURL_DRAG = 1.8f;

    /// <summary>Share of the drone's speed with which a curl flies off behind it, and pixels per second downward.</summary>
    const float TRAIL = 0.35f, TRAIL_DOWN = 18;

    /// <summary>Share of its speed that a curl keeps when the ground turns it aside.</summary>
    const float TURNED_ASIDE = 0.8f;

    /// <summary>Radians per second that a curl turns.</summary>
    const float CURL_SPIN = 7;

    /// <summary>Opacity of a fresh curl.</summary>
    const float CURL_ALPHA = 0.32f;

    /// <summary>Minimum seconds between two puffs of dust from the ground.</summary>
    const float DUST_EVERY = 0.22f;
    const float DUST_STRENGTH = 0.35f;

    static readonly Color AIR = new(0.85f, 0.95f, 1);

    /// <summary>
    /// A curl of air. Spin is its angle in radians, Turn the direction in which that grows: 1 or −1. Its slot is free once its
    /// age has reached its life.
    /// </summary>
    record struct Curl(Vector2 Pos, Vector2 Vel, float Life, float Spin, float Size, int Turn, float Age = 0);

    readonly Curl[] curls = new Curl[CURLS];
    int curlNext, curlSide = 1;

    /// <summary>curlT: share of the time between two curls that is left. dustT: seconds until dust may rise again.</summary>
    float curlT, dustT;

    void UpdateAir(World w, float dt)
    {
        dustT -= dt;
        if (!parked)
        {
            Sfx.Hold(this, "drone_rotor", pos.X);
            bool cruising = vel.Length() > CRUISE;
            curlT -= dt * (cruising ? CURLS_CRUISING : CURLS_HOVERING);
            for (; dt > 0 && curlT <= 0; curlT++) Wash(cruising);
        }
        foreach (ref var curl in curls.AsSpan())
            if ((curl.Age += dt) < curl.Life)
            {
                Drift(ref curl, w, dt);
                Draw(curl);
            }
    }

    /// <summary>Adds a curl below one of the two rotors by turns.</summary>
    void Wash(bool cruising)
    {
        curlSide = -curlSide;
        // From Pos, where the drone is seen as it bobs; pos is the steady place that it flies by.
        var v = cruising ? -TRAIL * vel - new Vector2(0, TRAIL_DOWN) : new(Vary(4, 10) * curlSide, -Vary(38, 55));
        curls[curlNext] = new(Pos + new Vector2(curlSide * ROTOR_X + Vary(-3, 3), WASH_Y), v,
            Life: Vary(0.7f, 1.1f), Spin: Vary(0, 2 * Maths.PI), Size: Vary(3, 5), Turn: curlSide);
        curlNext = (curlNext + 1) % CURLS;
    }

    void Drift(ref Curl curl, World w, float dt)
    {
        curl.Vel *= Maths.Exp(-CURL_DRAG * dt);
        curl.Pos += curl.Vel * dt;
        curl.Spin += CURL_SPIN * dt * curl.Turn;
        if (curl.Pos.Y >= GROUND || curl.Vel.Y >= 0) return;
        int side = curl.Pos.X >= pos.X ? 1 : -1;
        (curl.Pos, curl.Vel) = (new(curl.Pos.X, GROUND), new(-TURNED_ASIDE * curl.Vel.Y * side, 0));
        if (dustT > 0) return;
        dustT = DUST_EVERY;
        w.DragDust(new(curl.Pos.X, 0), side, DUST_STRENGTH);
    }

    /// <summary>Draws a curl: a flat spiral of dots that widens and fades.</summary>
    void Draw(in Curl curl)
    {
        float spent = curl.Age / curl.Life, size = curl.Size * (0.6f + 0.8f * spent);
        float alpha = (1 - spent) * Maths.Clamp01(5 * spent) * CURL_ALPHA;
        for (int i = 0; i < CURL_DOTS; i++)
        {
            var arm = Maths.Direction(curl.Spin + 0.95f * i) * new Vector2(1, 0.6f) * (size * (0.25f + 0.19f * i));
            P?.Rect(curl.Pos + arm, Vector2.One, AIR.WithAlpha(alpha * (0.5f + 0.1f * i)), Band + L_WASH);
        }
    }
}
