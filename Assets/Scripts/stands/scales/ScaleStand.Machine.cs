namespace Tarnwel;

public sealed partial class ScaleStand
{
    /// <summary>One of the great machines of the stand, which the hero can drive.</summary>
    public sealed class Machine
    {
        /// <summary>
        /// The machine's picture. The hero can get in while he stands within its width; the colossus takes him by its lift.
        /// </summary>
        public SpriteRenderer Spr;
        public SceneObject Root;

        /// <summary>What moves the machine: one of these two, or neither for a mere picture that slides along.</summary>
        public TitanRig Rig;
        public ColossusRig Colossus;

        /// <summary>Whose zoom the view takes while somebody drives: TITAN's, or else the colossus's.</summary>
        public string Kind;

        /// <summary>The machine's height in pixels, by which Ground.Hero places the view.</summary>
        public float Height;

        /// <summary>Pixels per second of a mere picture: its speed now, and its top speed, where 0 means the hero's.</summary>
        public float Vx, Speed;
        public int Facing = 1;

        /// <summary>Whether a rig moves the machine. RigFacing, Drive and Held are only for such a machine.</summary>
        public bool Walks => Rig.Lives() || Colossus.Lives();
        public float X => Root.Position.X;
        public float Half => Spr.Lives() && Spr.Sprite.Lives() ? Spr.Sprite.Rect.W / 2 : 0;
        public float Zoom => Kind == TITAN ? GameConfig.I.camera.titanZoom : GameConfig.I.camera.colossusZoom;
        public int RigFacing => Rig.Lives() ? Rig.Facing : Colossus.Facing;

        /// <summary>Steers the machine for a frame; returns the pixels by which it wants to move.</summary>
        public float Drive(float axis, float dt) => Rig.Lives() ? Rig.Drive(axis, dt) : Colossus.Drive(axis, dt);

        /// <summary>Tells the machine how far it got. If that is less than it wanted, its legs wind back.</summary>
        public void Held(float wanted, float got)
        {
            if (Rig.Lives()) Rig.Held(wanted, got);
            else Colossus.Held(wanted, got);
        }
    }
}
