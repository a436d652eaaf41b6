namespace Thornvale.Robot;

/// <summary>Uses the sign-in sheet, once a control has opened it.</summary>
public sealed class AccountHolder(GameRun game)
{
    /// <summary>Signs in with a new code, and returns it as copied to the clipboard.</summary>
    public string MakeCode()
    {
        game.Mouse.Tap("btnCreateCode");
        game.Mouse.Tap("btnCopyCode");
        game.Mouse.Tap("btnKept");
        return game.Loop.Keys.Clipboard.Text;
    }

    public void EnterCode(string code)
    {
        game.Mouse.Find(game.Mouse.Await("inputCode"))!.Get<InputField>()!.Text = "";
        game.Mouse.Tap("inputCode");
        game.Mouse.Type(code);
        game.Mouse.Tap("btnSignIn");
    }
}
