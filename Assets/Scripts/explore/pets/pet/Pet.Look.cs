namespace Tarnwel;

public abstract partial class Pet
{
    /// <summary>The sheets and sounds of a kind, and how fast they are played.</summary>
    public sealed class Look
    {
        public Sprite[] Idle, Walk, Run, Work, Joy, Breath;
        public float BreathFps, WorkFps, JoyFps;

        /// <summary>
        /// What a bored pet does, each played once: its pictures, their frames per second, and its sound, by the same index. A
        /// sound may be empty.
        /// </summary>
        public Sprite[][] Fidget = [];
        public float[] FidgetFps = [];
        public string[] FidgetSound;

        /// <summary>Frames in one cycle of each gait.</summary>
        public int WalkFrames, RunFrames;

        /// <summary>Pixels of ground in one cycle of each gait; 0 for a gait that is played at its fixed rate.</summary>
        public float WalkStride, RunStride;

        /// <summary>Frames per second of a gait without a stride.</summary>
        public float WalkFps, RunFps;

        /// <summary>Pixels that the pet's body is above the ground, and ahead of its place.</summary>
        public float Hover, BodyShift;
        public string WorkSound, StepSound, JoySound;

        /// <summary>Step sounds in one cycle of the walk; the run has twice as many.</summary>
        public int StepsPerWalk = 2;
    }
}
