namespace Tarnwel;

public static partial class GameInput
{
    public sealed partial class Controls
    {
        /// <summary>The fan of emotes is open and takes the seat's commands.</summary>
        public bool FanOpen;
        public int FanPick;

        /// <summary>After the fan has shut, until every command is released.</summary>
        bool fanQuiet;

        /// <summary>Since when Up has been held; -1 when it isn't.</summary>
        float upSince = -1;

        /// <summary>The emote that was chosen and not yet taken; -1 for none.</summary>
        int fanSent = -1;

        bool Quiet => FanOpen || fanQuiet;

        void ForgetFan()
        {
            FanOpen = fanQuiet = false;
            (FanPick, upSince, fanSent) = (0, -1, -1);
        }
    }
}
