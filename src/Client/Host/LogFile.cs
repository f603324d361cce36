using System.Reflection;
using System.Runtime.InteropServices;
using System.Text;

namespace Gloamfield.Client.Host;

/// <summary>
/// log.txt in the data folder: all that the game and the server inside it write to the terminal, each line with its time.
/// The run before stays as log-before.txt.
/// </summary>
public sealed class LogFile
{
    private const int MostCharacters = 5_000_000; // an error in every step must not fill the disk

    private readonly Lock _turn = new();
    private readonly StreamWriter _file;
    private int _room = MostCharacters;
    private bool _isInLine;

    public LogFile(string folder)
    {
        FullName = Path.Combine(folder, "log.txt");
        if (File.Exists(FullName))
            File.Move(FullName, Path.Combine(folder, "log-before.txt"), overwrite: true);
        _file = new StreamWriter(FullName);
        var version = typeof(LogFile).Assembly.GetCustomAttribute<AssemblyInformationalVersionAttribute>()?.InformationalVersion;
        Write($"Gloamfield {version} on {RuntimeInformation.OSDescription}, {Utils.TimeHelp.MachineNow:yyyy-MM-dd}; times are UTC\n");
    }

    public string FullName { get; }

    /// <summary>From now on, until the process ends.</summary>
    public void CopyTerminal()
    {
        Console.SetOut(new Copier(Console.Out, this));
        Console.SetError(new Copier(Console.Error, this));
    }

    /// <summary>Writes even when the log has reached its size: this is why the game ends.</summary>
    public void WriteLastWords(Exception fault)
    {
        lock (_turn)
        {
            _room = MostCharacters;
            Write($"{fault}\n");
        }
    }

    private void Write(ReadOnlySpan<char> text)
    {
        lock (_turn)
        {
            if (_room <= 0 || text.IsEmpty)
                return;
            _room -= text.Length;
            try
            {
                if (!_isInLine)
                    _file.Write($"{Utils.TimeHelp.MachineNow:HH:mm:ss} ");
                _file.Write(text);
                _file.Flush();
                _isInLine = text[^1] != '\n';
            }
            catch (IOException)
            {
                _room = 0; // a full disk ends the log, not the game
            }
        }
    }

    private sealed class Copier(TextWriter terminal, LogFile log) : TextWriter
    {
        public override Encoding Encoding => terminal.Encoding;

        public override void Write(char value) => Write([value]);

        public override void Write(string? value) => Write(value.AsSpan());

        public override void Write(char[] buffer, int index, int count) => Write(buffer.AsSpan(index, count));

        public override void Write(ReadOnlySpan<char> buffer)
        {
            terminal.Write(buffer);
            log.Write(buffer);
        }
    }
}
