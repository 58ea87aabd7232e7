namespace Tarnwel;

public static partial class GameInput
{
    public sealed partial class Controls
    {
        /// <summary>Whether the fan of emotes is open and takes the player's commands.</summary>
        public bool FanOpen;

        /// <summary>Index of the emote that is highlighted in the fan, which opens again with the same one.</summary>
        public int FanPick;

        /// <summary>Whether the fan has shut and not every command has been released since.</summary>
        bool fanQuiet;

        /// <summary>World's time in seconds since which Up has been held; −1 when it isn't.</summary>
        float upSince = -1;

        /// <summary>The emote that was chosen and not yet taken; −1 for none.</summary>
        int fanSent = -1;

        /// <summary>World's time in seconds at which the fan opened or its pick last changed. It shuts some time later.</summary>
        float fanIdle;

        /// <summary>Whether Up must be pressed again to send an emote: it is still held from opening the fan.</summary>
        bool upAgain;

        /// <summary>Whether the fan keeps the player's commands from the game.</summary>
        bool Quiet => FanOpen || fanQuiet;

        /// <summary>Whether Up is held and not used up, as by entering a building or a cabin.</summary>
        bool UpFree => !eaten[(int)Command.Up] && RawHeld(Command.Up);

        /// <summary>
        /// Updates the fan, once per tick. It uses only raw commands and the world's time, so both machines agree.
        /// </summary>
        /// <param name="may">Whether the player may use the fan now.</param>
        /// <param name="now">The world's time in seconds.</param>
        /// <param name="hold">Seconds for which Up is held to open the fan.</param>
        /// <param name="idle">Seconds without Left or Right after which the fan shuts.</param>
        /// <param name="kinds">Number of emotes.</param>
        public void StepFan(bool may, float now, float hold, float idle, int kinds)
        {
            // Reads the devices, unless that was done in this frame.
            if (may) Frame();
            if (fanQuiet && !AnyRawHeld()) fanQuiet = false;
            if (!FanOpen) AwaitFan(may && UpFree, now, hold);
            else if (may) Choose(now, idle, kinds);
            else ShutFan();
        }

        void AwaitFan(bool up, float now, float hold)
        {
            if (up && upSince < 0) upSince = now;
            if (up && now - upSince < hold) return;
            upSince = -1;
            if (up) (FanOpen, fanIdle, upAgain) = (true, now, true);
        }

        void Choose(float now, float idle, int kinds)
        {
            upAgain &= UpFree;
            int step = (JustPressed(Command.Right) ? 1 : 0) - (JustPressed(Command.Left) ? 1 : 0);
            if (step != 0) (FanPick, fanIdle) = (Maths.Repeat(FanPick + step, kinds), now);
            bool sends = JustPressed(Command.Up) && !upAgain || JustPressed(Command.Down) || JustPressed(Command.Action);
            if (sends) fanSent = FanPick;
            if (sends || now - fanIdle >= idle) ShutFan();

            // A push of the stick or a turn of the wheel is enough (not "firm").
            bool JustPressed(Command c) => RawPressed(c, firm: false);
        }

        public void ShutFan() => (FanOpen, fanQuiet) = (false, AnyRawHeld());

        /// <summary>Returns the emote that was chosen since the last call, or −1.</summary>
        public int TakeEmote()
        {
            int sent = fanSent;
            fanSent = -1;
            return sent;
        }

        void ForgetFan()
        {
            FanOpen = fanQuiet = false;
            (FanPick, upSince, fanSent) = (0, -1, -1);
        }
    }
}
