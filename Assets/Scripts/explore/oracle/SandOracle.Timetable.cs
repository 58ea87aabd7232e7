namespace Tarnwel;

// The timetable of the show in which the oracle makes a backpack of the pieces in its three hourglasses, and hands it over. Times
// are seconds since the show began; H_ stands for hand-out.
public sealed partial class SandOracle
{
    /// <summary>Times at which the eye's ray hits each glass.</summary>
    static readonly float[] H_SHOT = [3, 5.8f, 8.6f];

    /// <summary>Times at which the two outer pieces begin to fly onto the middle one.</summary>
    static readonly float[] H_MOVE_AT = [14.6f, 17.8f];

    const float
        H_GAZE_END = 2.8f,       // The eye has woken.
        H_CLOUD = 10.8f,         // A cloud of magic gathers.
        H_CLING = 12,            // The cloud begins to close around the pieces.
        H_ARCS = 12.8f,          // Electric arcs jump between the pieces.
        H_CHARGE = 13.4f,        // The cloud is fully grown, and the pieces begin to glow.
        H_STREAMS_END = 13.9f,   // No more motes stream into the cloud.
        H_CONDENSE = 20.8f,      // The pieces are together. The cloud condenses into the backpack.
        H_CONDENSE_END = 22.4f,  // The cloud has condensed.
        H_CLOUD_GONE = 22.8f,    // The cloud and its sound end.
        H_BEAM = 23,             // The eye's beam comes.
        H_GRIP = 24,             // The beam grips the backpack and lifts it.
        H_CARRY = 24.2f,         // The beam carries it to the hero.
        H_CARRY_END = 27.8f,     // The backpack hovers over his back.
        H_OLD = 28,              // His old backpack falls.
        H_SEAT = 28.8f,          // The new one sinks onto his back.
        H_SEAT_END = 30.2f,      // The new one sits.
        H_BEAM_OFF = 30.4f,      // The beam draws back.
        H_BEAM_GONE = 31.4f;     // The beam is gone.
}
