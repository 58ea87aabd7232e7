namespace Tarnwel;

public partial class Crawler
{
    /// <summary>Shows how a kind of wreck crawls, without one.</summary>
    public sealed partial class Demo
    {
        [Unbuilt] public Demo(RobotParts.Weapon weapon) { }

        [Unbuilt] public Sprite Body => null;
        [Unbuilt] public Sprite Arm => null;
        [Unbuilt] public Vector2 ArmAt => default;

        /// <summary>The arm is drawn before the body.</summary>
        [Unbuilt] public bool ArmFront => false;

        /// <summary>How far it has crawled, and how far it leans back now.</summary>
        [Unbuilt] public float Travel => 0;
        [Unbuilt] public float Shift => 0;

        [Unbuilt] public void Tick(float dt, bool crawl) { }
    }
}
