"""Leads the real client along the route that tests/JourneyTest.cpp wrote down: in a window, with mouse and keyboard,
against the stand-in over real sockets. Run it under an X server; `./dev journey` does.

No step counts on time. Each waits for a line in a log: with the setting Debug the client names every screen that opens
and every widget that is touched, and the stand-in names every request.
"""
import json
import pathlib
import re
import signal
import subprocess
import sys
import time

PATIENCE = 120  # seconds for one step, which only a failure uses up
TOUCH_PATIENCE = 10  # a touch that meets no widget at all leaves no line
TOUCH = re.compile(r"\[INFO\] ([A-Za-z_][\w/.]*)?")  # a widget, or a layout for its mask


class Failure(Exception):
    pass


def xdotool(*arguments):
    result = subprocess.run(["xdotool", *map(str, arguments)], capture_output=True, text=True)
    if result.returncode:
        raise Failure(f"xdotool {arguments[0]} failed: {result.stderr.strip()}")
    return result.stdout


class Program:
    """A process and its log."""

    def __init__(self, home, *command):
        self.name = command[0].name
        self.path = home / f"{self.name}.log"
        self.seen = 0
        with self.path.open("w") as log:
            self.process = subprocess.Popen(command, stdout=log, stderr=log)

    def lines(self):
        return self.path.read_text(errors="replace").split("\n")[:-1]

    def has_said(self, text):
        """Looks past the line that it found last."""
        rest, line = self.lines()[self.seen:], f"[INFO] {text}"
        if line in rest:
            self.seen += rest.index(line) + 1
        return line in rest

    def check_log(self):
        if fault := re.search(r"(?m)^\[(ERROR|WARN)\]\s*(.*)", "\n".join(self.lines())):
            raise Failure(f"{self.name} logged a fault: {fault[2]}")

    def check(self):
        self.check_log()
        if self.process.poll() is not None:
            raise Failure(f"{self.name} ended with status {self.process.returncode}")

    def stop(self):
        """To the client, this signal is the closing of its window."""
        self.process.terminate()
        try:
            status = self.process.wait(PATIENCE)
        except subprocess.TimeoutExpired:
            raise Failure(f"{self.name} does not end") from None
        self.check_log()
        if status:
            raise Failure(f"{self.name} ended with status {status}")


class Journey:
    def __init__(self, build, home):
        self.build, self.home = build, home
        self.programs = []
        self.window = None

    def launch(self, name, *arguments):
        self.programs.append(Program(self.home, self.build / name, *arguments))
        return self.programs[-1]

    def within(self, seconds, condition):
        deadline = time.monotonic() + seconds
        while not condition():
            for program in self.programs:
                program.check()
            if time.monotonic() > deadline:
                return False
            time.sleep(0.02)
        return True

    def wait_for(self, condition):
        if not self.within(PATIENCE, condition):
            raise Failure(f"it did not happen within {PATIENCE} s")

    def find_window(self):
        self.window = xdotool("search", "--name", "^Vantrelle$").split()[-1]
        xdotool("windowfocus", self.window)
        self.size = [int(n) for n in re.search(r"(\d+)x(\d+)", xdotool("getwindowgeometry", self.window)).groups()]

    def press(self, widget, x, y):
        """A touch that is not seen to meet the widget slides off the window, so that it taps nothing."""
        if not self.window:
            self.find_window()
        self.client.seen = len(self.client.lines())
        xdotool("mousemove", "--window", self.window, int(x * self.size[0]), int(y * self.size[1]), "mousedown", 1)
        self.within(TOUCH_PATIENCE, lambda: any(map(TOUCH.fullmatch, self.client.lines()[self.client.seen:])))
        has_met = self.within(0.2, lambda: self.client.has_said(widget))  # one touch may reach several widgets
        xdotool(*([] if has_met else ["mousemove", 0, 0]), "mouseup", 1)
        return has_met

    # The steps.

    def start(self):
        settings = self.home / "settings.json"
        self.standin = self.launch("standin", "--settings-file", settings, "--log", "requests")
        self.wait_for(settings.exists)
        settings.write_text(json.dumps(json.loads(settings.read_text()) | {"Debug": True}))
        self.client = self.launch("vantrelle", "--settings", settings, "--data", self.home)

    def screen(self, name):
        self.wait_for(lambda: self.client.has_said(f"########openUI:{name}"))

    def request(self, name):
        self.wait_for(lambda: self.standin.has_said(name))

    def tap(self, x, y, widget=""):
        self.wait_for(lambda: self.press(widget, float(x), float(y)))

    def type(self, text):
        xdotool("type", text)

    def cut(self):
        self.standin.process.send_signal(signal.SIGUSR1)

    def stop(self):
        self.client.stop()
        self.standin.stop()

    def report(self, step, failure):
        subprocess.run(["import", "-window", "root", self.home / "screen.png"])
        for program in self.programs:
            print(f"--- the end of {program.path}", *program.lines()[-40:], sep="\n")
        print(f'--- The journey failed at "{step}": {failure}\nThe logs and a picture are in {self.home}.')

    def play(self):
        began = time.monotonic()
        try:
            for step in ["start", *(self.home / "route.txt").read_text().splitlines(), "stop"]:
                print(f"{time.monotonic() - began:5.1f} s  {step}", flush=True)
                verb, *arguments = step.split()
                getattr(self, verb)(*arguments)
        except Failure as failure:
            self.report(step, failure)
            return 1
        finally:
            for program in self.programs:
                program.process.kill()
                program.process.wait()
        print("The journey went well.")
        return 0


if __name__ == "__main__":
    signal.signal(signal.SIGTERM, lambda *_: sys.exit(1))  # so that the programs are still ended
    sys.exit(Journey(*map(pathlib.Path, sys.argv[1:])).play())
