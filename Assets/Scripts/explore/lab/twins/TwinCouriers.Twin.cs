namespace Tarnwel;

public sealed partial class TwinCouriers
{
    /// <summary>How a drone flies.</summary>
    /// <param name="TopSpeed">Pixels per second at most.</param>
    /// <param name="Pull">Speed that it wants for each pixel from its goal.</param>
    /// <param name="Acc">Greatest acceleration on each axis.</param>
    /// <param name="Grip">Acceleration for each pixel per second that it lacks.</param>
    /// <param name="Gas">How much its jet's power may change per second.</param>
    /// <param name="G">The gravity that its jet seems to work against.</param>
    readonly record struct FlightSettings(float TopSpeed, float Pull, float Acc, float Grip, float Gas, float G);

    static readonly FlightSettings
        CALM     = new(TopSpeed: 26, Pull: 1.1f, Acc: 34,  Grip: 1.6f, Gas: 1.4f, G: 60),
        SWARMING = new(TopSpeed: 85, Pull: 4,    Acc: 260, Grip: 7,    Gas: 6,    G: 540);

    /// <summary>
    /// Jet power: what holds a drone still, the least in flight, the least while it dances or lands, and that at the start.
    /// </summary>
    const float HOVER = 0.62f, FLY_MIN = 0.45f, SWARM_MIN = 0.5f, START_POWER = 0.55f;

    /// <summary>One of the two drones.</summary>
    sealed partial class Twin
    {
        /// <summary>Pixels from its goal, and pixels per second, below which a drone has arrived.</summary>
        const float TOUCH = 3, TOUCH_SPEED = 5;

        /// <summary>
        /// A drone lands at SINK_MIN to DESCEND pixels per second, by SINK_RATE faster for each pixel of its height. Sideways it
        /// moves at AIM_RATE pixels per second for each pixel from its spot.
        /// </summary>
        const float SINK_MIN = 3, DESCEND = 15, SINK_RATE = 0.35f, AIM_RATE = 1.2f;

        /// <summary>Pixels of height over which the drone's legs unfold, and at which it is down.</summary>
        const float LEGS_OUT = 18, CONTACT = 0.05f;

        /// <summary>Pixels from the drone's feet to where its rope leaves it.</summary>
        const float WINCH_X = 11, WINCH_Y = 9;

        /// <summary>−1 for the left drone, 1 for the right one.</summary>
        public readonly int Side;
        public readonly CargoRopes Ropes;

        /// <summary>Place and speed of the drone's feet.</summary>
        public Vector2 Pos, Vel;

        /// <summary>Power of the drone's jet, and how far its legs are out, 0 to 1.</summary>
        public float Power = START_POWER, Ext;

        /// <summary>World y that the drone keeps while it is over the hatch, and length in pixels at which its rope is taut.</summary>
        public float Hold, RopeLen;

        /// <summary>Side to which the drone faces, −1 or 1.</summary>
        public int Face;

        /// <summary>True while the drone stands on the ground or on its deck of the lab.</summary>
        public bool Down;

        /// <summary>The drone's last acceleration sideways.</summary>
        float ax;

        public Twin(TwinCouriers pair, int i)
        {
            Side = 2 * i - 1;
            (Face, Pos) = (-Side, new(pair.X + Side * START_GAP, TwinSwarm.HEIGHT));
            Ropes = new([Face * WINCH_X], WINCH_Y);
            spr = pair.Object.AddSprite($"twin {i + 1}", World.LitMaterial, pair.Band + L_MAIN + i, Tex.Pick(pair.fly, 0));
            LightCore.Attach(spr, offset: 0, "twin_fly", "twin_legs");
            jet = DroneJet.Create(pair.Object, pair.Band + 2 * i, JET_SEED + i, pair.look);
            // A jet has two nozzles, and a courier only one.
            jet.NozRate[1] = 0;
        }

        /// <summary>Place in the world at which the drone's rope hangs from it.</summary>
        public Vector2 Anchor => Pos + new Vector2(Face * WINCH_X, WINCH_Y);

        /// <summary>Moves the drone for a frame, and sets its jet's power to what that takes.</summary>
        /// <param name="want">The speed that it tries to reach.</param>
        /// <param name="floorPower">The least power that its jet shows.</param>
        public void Move(Vector2 want, float dt, in FlightSettings how, float floorPower)
        {
            var a = Vector2.Clamp((want - Vel) * how.Grip, new(-how.Acc), new(how.Acc));
            ax = a.X;
            Vel += a * dt;
            Pos += Vel * dt;
            float need = Math.Clamp((a.Y + how.G) * HOVER / how.G, FLY_MIN, 1);
            Power = Maths.Toward(Power, Math.Max(need, floorPower), how.Gas * dt);
        }

        /// <summary>Flies towards a place, and more slowly the nearer it is.</summary>
        public void Steer(Vector2 at, float dt, in FlightSettings how, float floorPower = 0)
        {
            var want = (at - Pos) * how.Pull;
            Move(want * (how.TopSpeed / Math.Max(want.Length(), how.TopSpeed)), dt, how, floorPower);
        }

        /// <summary>Flies to a place above the spot; returns true once the drone hangs still there.</summary>
        public bool Approach(Vector2 spot, float dt)
        {
            spot.Y += APPROACH_Y;
            Steer(spot, dt, CALM);
            return Vector2.Distance(Pos, spot) < TOUCH && Vel.Length() < TOUCH_SPEED;
        }

        /// <summary>Lands on the spot; returns true once the drone stands there.</summary>
        /// <param name="faceX">World x to which the drone turns its face.</param>
        public bool Descend(Vector2 spot, float faceX, float dt)
        {
            if (Down) return true;
            float h = Math.Max(Pos.Y - spot.Y, 0);
            Move(new((spot.X - Pos.X) * AIM_RATE, -Math.Min(h * SINK_RATE + SINK_MIN, DESCEND)), dt, CALM, SWARM_MIN);
            (Face, Ext) = (Pos.X < faceX ? 1 : -1, Ease.Smooth(1 - (h - 1) / LEGS_OUT));
            if (Pos.Y > spot.Y + CONTACT) return false;
            (Pos, Vel, Ext, Down) = (spot, default, 1, true);
            Sfx.At("twins_land", spot.X, spot.Y);
            return true;
        }
    }
}
