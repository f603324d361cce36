namespace Gloamfield.Client.Net;

/// <summary>Finds the words for a refusal of the server: as a rule the key of a tip.</summary>
public abstract class BaseProcessErrCode
{
    public abstract string GetErrString(int _code);

    /// <summary>For a refusal of which only the text is known.</summary>
    public abstract string GetMsgErrString(string _message);
}
