namespace Tarnwel;

public sealed partial class GaitStand
{
    /// <summary>How something walks. Its feet skid if its walk animation plays too fast or too slowly for its speed.</summary>
    /// <param name="Stride">Pixels that the feet cover in one walk cycle.</param>
    /// <param name="Cycle">Frames of a walk cycle.</param>
    /// <param name="ByTime">Returns the frames per second that the game once used at a speed.</param>
    public sealed record Gait(string Title, float Stride, int Cycle, Func<float, float> ByTime)
    {
        /// <summary>Frames per second by which a walk must play slower than its honest speed to count as held back.</summary>
        const float HELD = 0.05f;

        const float STANDSTILL = 0.001f;

        /// <summary>Sheets of a body that is put together from parts.</summary>
        public string Head, Body, Chassis;

        /// <summary>Pixels from the chassis's pivot to those of the body and the head.</summary>
        public Vector2 BodyMount, HeadMount;

        /// <summary>Sheet of a body that is drawn in one piece.</summary>
        public string Sheet;

        /// <summary>Whether <see cref="World.CapStepFps"/> limits how fast its walk plays.</summary>
        public bool Capped;

        public bool Whole => string.IsNullOrEmpty(Head);

        /// <summary>The frames per second at which the foot moves just as far as the ground.</summary>
        public float Honest(float speed) => Stride > 0 ? Cycle * speed / Stride : 0;

        /// <summary>The frames per second that the game uses now. <see cref="ByTime"/> gives those that it used before.</summary>
        public float ByPath(float speed) => Capped ? World.CapStepFps(Honest(speed)) : Honest(speed);

        /// <summary>Whether the limit makes the walk play so slowly that its feet skid.</summary>
        public bool HeldBack(float speed) => Capped && ByPath(speed) < Honest(speed) - HELD;

        /// <summary>
        /// Pixels by which the ground outruns the foot in one walk cycle. SlipPart gives them as a share of a stride.
        /// </summary>
        public float Slip(float speed, float fps) => fps > STANDSTILL ? Cycle * speed / fps - Stride : 0;
        public float SlipPart(float speed, float fps) => Stride > 0 ? Slip(speed, fps) / Stride : 0;
    }
}
