namespace Tarnwel;

public sealed partial class ScaleStand
{
    public sealed class Machine
    {
        /// <summary>Its width is how near the hero must stand to get in.</summary>
        public SpriteRenderer Spr;
        public SceneObject Root;

        /// <summary>At most one of them moves it; without either it is a mere picture that slides.</summary>
        public TitanRig Rig;
        public ColossusRig Colossus;
        public string Kind;

        /// <summary>What the view frames while somebody drives it.</summary>
        public float Height;

        /// <summary>Of a picture: its speed now, and its top speed; 0 for the hero's.</summary>
        public float Vx, Speed;
        public int Facing = 1;

        public bool Walks => Rig.Lives() || Colossus.Lives();
        public float X => Root.Position.X;
        public float Half => Spr.Lives() && Spr.Sprite.Lives() ? Spr.Sprite.Rect.W / 2 : 0;
        public float Zoom => Kind == TITAN ? GameConfig.I.camera.titanZoom : GameConfig.I.camera.colossusZoom;
        public int RigFacing => Rig.Lives() ? Rig.Facing : Colossus.Facing;

        public float Drive(float axis, float dt) => Rig.Lives() ? Rig.Drive(axis, dt) : Colossus.Drive(axis, dt);

        /// <summary>The world let it go only so far, and its legs wind back.</summary>
        public void Held(float wanted, float got)
        {
            if (Rig.Lives()) Rig.Held(wanted, got);
            else Colossus.Held(wanted, got);
        }
    }
}
