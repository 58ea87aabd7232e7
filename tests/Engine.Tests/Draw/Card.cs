using System.Collections.Concurrent;
using System.Runtime.ExceptionServices;
using SDL;
using GLEnum = Silk.NET.OpenGL.GLEnum;
using static SDL.SDL3;

namespace Tarnwel.Engine.Tests;

/// <summary>
/// The graphics card for tests that draw. A context belongs to one thread, so the steps of all tests run on it, one by one;
/// outside of <see cref="Run"/> the engine has no card, as in a run without a window.
/// </summary>
static unsafe class Card
{
    static readonly BlockingCollection<Action> steps = [];

    static Card() => new Thread(Work) { IsBackground = true, Name = "graphics" }.Start();

    /// <summary>Carries out a step with the card, and waits for it. An exception in it is thrown here.</summary>
    public static void Run(Action step)
    {
        ExceptionDispatchInfo error = null;
        using var done = new ManualResetEventSlim();
        steps.Add(() =>
        {
            try
            {
                step();
                Assert.Equal(GLEnum.NoError, Gl.Api.GetError());
            }
            catch (Exception e) { error = ExceptionDispatchInfo.Capture(e); }
            finally
            {
                // Before the test goes on: it must not find a card that vanishes a moment later.
                Gl.Stop();
                done.Set();
            }
        });
        done.Wait();
        error?.Throw();
    }

    static void Work()
    {
        string failed = Open();
        foreach (var step in steps.GetConsumingEnumerable())
        {
            if (failed is null) Gl.Start(name => SDL_GL_GetProcAddress(name));
            step();
        }
    }

    /// <summary>Makes the window and its context; returns the error, or null if all went well.</summary>
    static string Open()
    {
        if (Environment.GetEnvironmentVariable("DISPLAY") is null) SDL_SetHint(SDL_HINT_VIDEO_DRIVER, "offscreen");
        if (!SDL_Init(SDL_InitFlags.SDL_INIT_VIDEO)) return SDL_GetError();
        SDL_GL_SetAttribute(SDL_GLAttr.SDL_GL_CONTEXT_MAJOR_VERSION, 3);
        SDL_GL_SetAttribute(SDL_GLAttr.SDL_GL_CONTEXT_MINOR_VERSION, 3);
        SDL_GL_SetAttribute(SDL_GLAttr.SDL_GL_CONTEXT_PROFILE_MASK, (int)SDL_GLProfile.SDL_GL_CONTEXT_PROFILE_CORE);
        SDL_GL_SetAttribute(SDL_GLAttr.SDL_GL_FRAMEBUFFER_SRGB_CAPABLE, 1);
        SDL_GL_SetAttribute(SDL_GLAttr.SDL_GL_STENCIL_SIZE, 8);
        // As large as the engine takes the screen to be without its own window, so that whole frames can be drawn and compared.
        var window = SDL_CreateWindow("tests", Display.Width, Display.Height, SDL_WindowFlags.SDL_WINDOW_OPENGL);
        return window != null && SDL_GL_CreateContext(window) != null ? null : SDL_GetError();
    }
}
